using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Puts the active children one behind the other, as soon as one comes, goes or changes its size. Across, they lie in the
/// middle.
/// </summary>
public sealed class LayoutGroup : Script
{
    private Direction direction;
    private float spacing;

    /// <summary>The way in which the children follow each other; the first lies at the side where that way begins.</summary>
    public Direction Direction
    {
        get => direction;
        set
        {
            direction = value;
            if (IsAwake) Arrange();
        }
    }

    /// <summary>Free pixels between two children.</summary>
    public float Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            if (IsAwake) Arrange();
        }
    }

    protected internal override void Awake()
    {
        Host.Arrange = Arrange;
        Arrange();
    }

    private void Arrange()
    {
        if (Host.Get<CanvasRect>() is not { } own) return;
        var way = Direction switch
        {
            Direction.Right => Vector2.UnitX,
            Direction.Left => -Vector2.UnitX,
            Direction.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var middle = own.Shape.Start + own.Size / 2;
        var at = middle - way * own.Size / 2;
        for (int i = 0; i < Host.Children.Count; i++)
        {
            var child = Host.Children[i];
            if (!child.Active || child.Get<CanvasRect>() is not { } rect) continue;
            var half = way * rect.Size / 2;
            var toPivot = rect.Size * (rect.Pivot - new Vector2(0.5f));
            child.LocalPosition = new Vector3(at + half + toPivot, child.LocalPosition.Z);
            at += 2 * half + way * Spacing;
        }
    }
}
