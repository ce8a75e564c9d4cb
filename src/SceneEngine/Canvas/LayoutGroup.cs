using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Puts the active children in a line, again whenever one comes, goes or changes its size. Across the line
/// they are centred. In a row, each text gets the width that it needs, or less when there is not enough room.
/// </summary>
public sealed class LayoutGroup : Script
{
    private Direction direction;
    private float spacing, align;
    private bool isArranging;

    /// <summary>The direction in which the children follow each other: with Right, the first one is on the left.</summary>
    public Direction Direction
    {
        get => direction;
        set
        {
            direction = value;
            if (IsAwake)
                Arrange();
        }
    }

    /// <summary>Pixels between two children.</summary>
    public float Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            if (IsAwake)
                Arrange();
        }
    }

    /// <summary>
    /// Where the children lie when they don't fill the rectangle: 0 puts them at the side where the
    /// first one belongs, 0.5 in the middle, 1 at the other side.
    /// </summary>
    public float Align
    {
        get => align;
        set
        {
            align = value;
            if (IsAwake)
                Arrange();
        }
    }

    protected internal override void Awake()
    {
        Host.Arrange = Arrange;
        Arrange();
    }

    private void Arrange()
    {
        if (isArranging || Host.Get<CanvasRect>() is not { } own)
            return;

        isArranging = true; // texts that are resized below would call this method again
        var isRow = Direction is Direction.Right or Direction.Left;
        float length = Along(own.Size), used = -Spacing, wanted = 0;
        for (var i = 0; i < Host.Children.Count; i++)
        {
            if (RectOf(Host.Children[i]) is not { } rect)
                continue;

            used += Spacing;
            if (TextOf(rect) is { } text)
                wanted += text.WidthIn(float.PositiveInfinity);
            else
                used += Along(rect.Size);
        }

        var share = wanted > 0 ? Math.Min(1, (length - used) / wanted) : 1;
        for (var i = 0; i < Host.Children.Count; i++)
        {
            if (RectOf(Host.Children[i]) is not { } rect || TextOf(rect) is not { } text)
                continue;

            rect.Size = rect.Size with { X = text.WidthIn(text.WidthIn(float.PositiveInfinity) * share) };
            used += rect.Size.X;
        }

        var way = Direction switch
        {
            Direction.Right => Vector2.UnitX,
            Direction.Left => -Vector2.UnitX,
            Direction.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var at = own.Shape.Start + own.Size / 2 + way * ((length - used) * Align - length / 2);
        for (var i = 0; i < Host.Children.Count; i++)
        {
            if (RectOf(Host.Children[i]) is not { } rect)
                continue;

            var half = way * rect.Size / 2;
            var toPivot = rect.Size * (rect.Pivot - new Vector2(0.5f));
            rect.Host.LocalPosition = new Vector3(at + half + toPivot, rect.Host.LocalPosition.Z);
            at += 2 * half + way * Spacing;
        }

        isArranging = false;

        float Along(Vector2 size) => isRow ? size.X : size.Y;
        Label? TextOf(CanvasRect rect) => isRow ? rect.Host.Get<Label>() : null;
    }

    private static CanvasRect? RectOf(SceneObject child) => child.Active ? child.Get<CanvasRect>() : null;
}
