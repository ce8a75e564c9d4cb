using System.Numerics;

namespace SceneEngine.Tests.Canvas;

public sealed class RectTests : IDisposable
{
    private readonly Board board = new();

    public void Dispose() => board.Dispose();

    private static (float X, float Y, float Width, float Height) Seen(CanvasRect rect)
    {
        var (bottomLeft, _, topRight, _) = rect.Corners;
        return (bottomLeft.X, bottomLeft.Y, topRight.X - bottomLeft.X, topRight.Y - bottomLeft.Y);
    }

    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 450, 450, 100, 100)]
    [InlineData(0, 0, 0, 0, 350, 400, 100, 100)]  // stays at the lower left corner
    [InlineData(1, 1, 1, 1, 550, 500, 100, 100)]
    [InlineData(0, 0, 1, 0, 350, 400, 300, 100)] // as wide as the window, at its lower side
    public void A_rectangle_keeps_its_distance_to_its_anchors(
        float minX, float minY, float maxX, float maxY, float x, float y, float width, float height)
    {
        var window = board.Put("window", 500, 500, 200, 200);
        var child = board.Put("child", 500, 500, 100, 100, window.Host);
        var inner = board.Put("inner", 500, 500, 10, 10, child.Host);
        var place = child.Host.Position;
        (child.AnchorMin, child.AnchorMax) = (new Vector2(minX, minY), new Vector2(maxX, maxY));
        (child.Size, child.Host.Position) = (new Vector2(100), place);

        window.Size = new Vector2(400, 300);
        Assert.Equal((x, y, width, height), Seen(child));
        Assert.Equal((x + width / 2 - 5, y + height / 2 - 5, 10, 10), Seen(inner));
    }

    [Fact]
    public void New_anchors_take_the_rectangle_along()
    {
        var strip = board.Put("strip", 540, 0, 1080, 0);
        (strip.AnchorMin, strip.AnchorMax) = (Vector2.Zero, new Vector2(1, 0));
        (strip.AnchoredPosition, strip.SizeDifference) = (Vector2.Zero, Vector2.Zero);
        strip.AnchorMax = new Vector2(1, 0.1f);
        Assert.Equal((0, 0, 1080, 192), Seen(strip));
    }

    [Fact]
    public void Positions_are_pixels_of_the_view_whatever_holds_the_rectangle()
    {
        var window = board.Put("window", 500, 500, 200, 200);
        var child = board.Put("child", 560, 500, 100, 100, window.Host);
        Assert.Equal(new Vector2(60, 0), child.AnchoredPosition);
        child.AnchoredPosition = new Vector2(0, 20);
        Assert.Equal(new Vector3(500, 520, 0), child.Host.Position);

        window.Host.LocalScale = new Vector3(2, 2, 1);
        var (bottomLeft, topLeft, topRight, bottomRight) = child.Corners;
        Assert.Equal([new(400, 440), new(400, 640), new(600, 640), new(600, 440)], [bottomLeft, topLeft, topRight, bottomRight]);

        child.Host.SetParent(board.Top);
        Assert.Equal((400, 440, 200, 200), Seen(child));
        window.Size = Vector2.Zero;
        Assert.Equal((400, 440, 200, 200), Seen(child));
    }

    [Theory]
    [InlineData(Direction.Right, 450, 500, 485, 500)]
    [InlineData(Direction.Left, 550, 500, 515, 500)]
    [InlineData(Direction.Up, 500, 450, 500, 485)]
    [InlineData(Direction.Down, 500, 550, 500, 515)]
    public void A_layout_puts_its_children_one_behind_the_other(Direction direction, float x1, float y1, float x2, float y2)
    {
        var group = board.Put("group", 500, 500, 120, 120);
        var row = group.Host.Add(new LayoutGroup { Direction = direction, Spacing = 5 });
        var first = board.Put("first", 0, 0, 20, 20, group.Host);
        var hidden = board.Put("hidden", 0, 0, 20, 20, group.Host);
        var second = board.Put("second", 0, 0, 40, 40, group.Host);
        second.Pivot = new Vector2(0.5f);
        hidden.Host.Active = false;
        Assert.Equal([new(x1, y1, 0), new(x2, y2, 0)], [first.Host.Position, second.Host.Position]);

        // Whatever changes, the places are right at once.
        second.Host.SiblingIndex = 0;
        second.Size = new Vector2(20);
        Assert.Equal(new Vector3(x1, y1, 0), second.Host.Position);
        second.Host.SetParent(board.Top);
        Assert.Equal(new Vector3(x1, y1, 0), first.Host.Position);
        row.Spacing = 0;
        first.Host.Destroy();
        hidden.Host.Active = true;
        board.Engine.Step();
        var last = board.Engine.Scene.Create("last", group.Host).Add(new CanvasRect { Size = new Vector2(30) });
        Assert.Equal(new Vector3(x1, y1, 0), hidden.Host.Position);
        Assert.Equal(25, Vector3.Distance(hidden.Host.Position, last.Host.Position));
    }
}
