using System.Numerics;

namespace SceneEngine;

/// <summary>A picture that fills its rectangle, with parts that move while it is shown.</summary>
public sealed class LivingImage : Graphic
{
    private readonly List<SkeletonTrack> tracks = [];
    private SkeletonPoses? poses;

    /// <summary>Animations of one skeleton that play at the same time, each repeated at its own length.</summary>
    public SkeletonAnimation[] Loops { get; set; } = [];

    protected internal override void OnEnable()
    {
        tracks.Clear();
        foreach (var loop in Loops)
        {
            var track = new SkeletonTrack();
            track.Play(loop, loops: true);
            tracks.Add(track);
        }

        poses = Loops.Length > 0 ? new SkeletonPoses(Loops[0].Skeleton) : null;
    }

    protected internal override void Update()
    {
        foreach (var track in tracks)
        {
            track.Advance(Engine.Clock.Delta);
            while (track.NextEvent() is not null)
            { }
        }
    }

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        if (poses is null)
            return;

        var drawing = Loops[0].Skeleton.Figure;
        // Drawings count from the top left corner down.
        var size = Rect.Size / drawing.BoxSize;
        var corner = Rect.Shape.Start;
        var toRect = new Matrix3x2(size.X, 0, 0, -size.Y,
            corner.X - drawing.BoxStart.X * size.X, corner.Y + Rect.Size.Y + drawing.BoxStart.Y * size.Y);
        poses.Paint(painter, tracks, null, toRect * place, colour);
    }
}
