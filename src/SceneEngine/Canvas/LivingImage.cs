using System.Numerics;

namespace SceneEngine;

/// <summary>A picture that fills its rectangle, with parts that move while it is shown.</summary>
public sealed class LivingImage : Graphic
{
    private readonly List<SkeletonTrack> tracks = [];
    private SkeletonPoses? poses;
    private SkeletonSkin? skin;

    /// <summary>Animations of one skeleton that play at the same time, each repeated at its own length.</summary>
    public SkeletonAnimation[] Loops { get; set; } = [];

    public bool Has(string part) => Loops[0].Skeleton.PartIndex(part) >= 0;

    /// <summary>
    /// Shows another drawing, which is in one piece, in place of a part: it stands where the part has its joint. Nothing happens when there
    /// is no such part.
    /// </summary>
    /// <param name="width">Of the other drawing, in the units of this one.</param>
    public void Replace(string part, Sprite drawing, float width)
    {
        var skeleton = Loops[0].Skeleton;
        var index = skeleton.PartIndex(part);
        if (index < 0)
            return;

        var count = skeleton.Figure.Parts.Count;
        skin ??= new SkeletonSkin(Host.Name) { Pictures = new (Sprite?, int)[count], Fits = new Matrix3x2[count] };
        skin.Pictures[index] = (drawing, 0);
        var foot = drawing.BoxStart + drawing.BoxSize * new Vector2(0.5f, 1);
        skin.Fits[index] = Matrix3x2.CreateTranslation(-foot) * Matrix3x2.CreateScale(width / drawing.BoxSize.X)
            * Matrix3x2.CreateTranslation(skeleton.Figure.Parts[index].Pivot);
    }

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
        poses.PaintRim(painter, tracks, skin, toRect * place, colour);
        poses.Paint(painter, tracks, skin, toRect * place, colour);
    }
}
