using System.Numerics;

namespace SceneEngine;

/// <summary>Computes and paints the current pose of a skeleton's parts.</summary>
internal sealed class SkeletonPoses(Skeleton skeleton)
{
    private readonly PartPose[] poses = new PartPose[skeleton.Rest.Length];
    private readonly Matrix3x2[] joints = new Matrix3x2[skeleton.Rest.Length];

    /// <param name="tracks">Later tracks change the pose that earlier ones give.</param>
    /// <param name="place">Converts the drawing's own units to design pixels.</param>
    public void Paint(IPainter painter, List<SkeletonTrack> tracks, SkeletonSkin? skin, in Matrix3x2 place, Colour colour, float flash = 0)
    {
        Compute(tracks, place);
        var drawing = skeleton.Figure;
        for (var i = 0; i < drawing.Parts.Count; i++)
        {
            if (poses[i].Scale == Vector2.Zero)
                continue;

            var (other, part) = i < skin?.Pictures.Length ? skin.Pictures[i] : default;
            if (other is null)
                painter.Draw(drawing, i, joints[i], colour, flash);
            else
                painter.Draw(other, part, i < skin!.Fits.Length ? skin.Fits[i] * joints[i] : joints[i], colour, flash);
        }
    }

    /// <summary>How a part is moved from where it was drawn, in the drawing's units.</summary>
    public Matrix3x2 Joint(int part, List<SkeletonTrack> tracks)
    {
        Compute(tracks, Matrix3x2.Identity);
        return joints[part];
    }

    private void Compute(List<SkeletonTrack> tracks, in Matrix3x2 place)
    {
        skeleton.Rest.CopyTo(poses, 0);
        foreach (var track in tracks)
            track.Apply(poses);

        var drawing = skeleton.Figure;
        var whole = poses[drawing.Parts.Count].About(drawing.Pivot) * place;
        // A part may be drawn before its parent, so all joints are computed before anything is drawn.
        Array.Clear(joints);
        for (var i = 0; i < drawing.Parts.Count; i++)
            Joint(i, whole, drawing.Parts);
    }

    private Matrix3x2 Joint(int i, in Matrix3x2 whole, IReadOnlyList<SpritePart> parts)
    {
        if (joints[i] != default)
            return joints[i];

        var part = parts[i];
        return joints[i] = poses[i].About(part.Pivot) * (part.Parent < 0 ? whole : Joint(part.Parent, whole, parts));
    }
}
