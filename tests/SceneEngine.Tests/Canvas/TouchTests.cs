using System.Numerics;

namespace SceneEngine.Tests.Canvas;

public sealed class TouchTests : IDisposable
{
    private readonly Board _board = new();

    public void Dispose() => _board.Dispose();

    private string At(float x, float y) => _board.Engine.Canvases.At(new Vector2(x, y))?.Name ?? "";

    [Fact]
    public void A_click_reaches_the_topmost_widget_alone()
    {
        _board.PutButton("lower", 500, 500);
        _board.PutButton("upper", 550, 500);
        var window = _board.Put("window", 800, 500, 400, 400).Host; // painted later, so it covers both partly
        window.Add<Image>();
        var inner = _board.PutButton("inner", 900, 500, window);
        var hud = _board.AddCanvas(order: -1);
        _board.PutButton("behind", 300, 500, hud);
        _board.PutButton("covered", 550, 500, hud);

        foreach (int x in (int[])[480, 520, 598, 602, 700, 900, 300, 100]) _board.Tap(x, 500);
        Assert.Equal(["lower", "upper", "upper", "inner", "behind"], _board.Clicks);

        inner.Host.SiblingIndex = 0;
        window.SiblingIndex = 0;
        _board.Tap(598, 500);
        Assert.Equal("upper", _board.Clicks[^1]);
    }

    [Fact]
    public void Widgets_are_found_however_they_are_scaled_and_turned()
    {
        var button = _board.PutButton("button", 500, 500);
        button.Host.LocalScale = new Vector3(2, 0.5f, 1);
        Assert.Equal(("button", ""), (At(595, 500), At(500, 530)));
        button.Host.Rotation = Pose.FromDegrees(90);
        Assert.Equal(("", "button"), (At(595, 500), At(500, 595)));
        button.Host.LocalScale = Vector3.Zero;
        Assert.Equal("", At(500, 500));
    }

    [Fact]
    public void A_press_that_leaves_the_button_is_no_click()
    {
        var button = _board.PutButton("button", 500, 500);
        _board.Press(500, 500);
        Assert.True(button.IsPressed);
        _board.Press(600, 500);
        _board.Press(500, 500);
        Assert.False(button.IsPressed);
        _board.Release();
        // Nor is one that comes from outside.
        _board.Press(700, 500);
        _board.Press(500, 500);
        _board.Release();
        Assert.Empty(_board.Clicks);
    }

    [Theory]
    [InlineData("destroyed")]
    [InlineData("hidden")]
    [InlineData("hidden and shown")]
    [InlineData("switched off")]
    [InlineData("not interactable")]
    [InlineData("in a group that is off")]
    [InlineData("faded out")]
    [InlineData("covered")]
    [InlineData("in a window that lost the focus")]
    public void A_button_gets_no_click_when_it_changed_under_the_finger(string change)
    {
        var button = _board.PutButton("button", 500, 500);
        _board.Press(500, 500);
        switch (change)
        {
            case "destroyed": button.Host.Destroy(); break;
            case "hidden": button.Host.Active = false; break;
            case "hidden and shown":
                button.Host.Active = false;
                _board.Press(500, 500);
                button.Host.Active = true;
                break;
            case "switched off": button.Enabled = false; break;
            case "not interactable": button.Interactable = false; break;
            case "in a group that is off": _board.Top.Add(new CanvasGroup { Interactable = false }); break;
            case "faded out": _board.Top.Add(new CanvasGroup { Alpha = 0 }); break;
            case "in a window that lost the focus": _board.Engine.Focus(false); break;
            case "covered": _board.Put("window", 500, 500, 900, 900).Host.Add<Image>(); break;
        }
        _board.Release();
        Assert.Empty(_board.Clicks);
        Assert.Empty(_board.Errors);
    }

    [Fact]
    public void A_closed_window_and_a_group_that_lets_presses_through_cover_nothing()
    {
        _board.PutButton("button", 500, 500);
        var window = _board.Put("window", 500, 500, 900, 900).Host;
        window.Add<Image>();
        var group = window.Add(new CanvasGroup { BlocksPointer = false });
        _board.Tap(500, 500);
        group.BlocksPointer = true;
        Assert.Equal("window", At(500, 500));
        window.Active = false;
        _board.Tap(500, 500);
        Assert.Equal(["button", "button"], _board.Clicks);
        Assert.Equal("", At(100, 100));
    }

    [Fact]
    public void An_error_in_a_click_ends_only_that_call()
    {
        var button = _board.PutButton("first", 500, 500);
        button.Clicked += () => throw new InvalidOperationException("spilt milk");
        button.Clicked += () => _board.Clicks.Add("last");
        _board.Tap(500, 500);
        Assert.Equal(["first", "last"], _board.Clicks);
        Assert.Contains("spilt milk", Assert.Single(_board.Errors));
    }

    [Fact]
    public void A_listener_hears_of_each_finger_until_something_in_between_takes_it_away()
    {
        var pad = _board.Put("pad", 500, 500, 400, 400).Host.Add<Pad>();
        _board.PutButton("button", 600, 500, pad.Host);
        _board.Press(400, 500);
        _board.Engine.Input.Feed(7, new Vector2(410, 500), true);
        _board.Press(400, 520);
        _board.Engine.Input.Feed(7, new Vector2(900, 500), true);
        _board.Release();
        _board.Engine.Input.Feed(7, new Vector2(900, 500), false);
        _board.Engine.Step();
        _board.Tap(600, 500);
        Assert.Equal(["0 down", "0 moves <0, 20>", "7 down", "0 up", "0 click", "7 moves <490, 0>", "7 up"], pad.Heard);
    }

    [Fact]
    public void Content_is_pulled_about_behind_its_opening()
    {
        var area = _board.Put("map", 500, 500, 400, 400).Host.Add<ScrollArea>();
        area.Content = _board.Put("content", 500, 900, 400, 1200, area.Host);
        _board.PutButton("button", 500, 600, area.Content.Host);
        _board.PutButton("cut off", 500, 800, area.Content.Host);
        _board.Tap(500, 800);
        _board.Press(500, 600);
        _board.Press(500, 610); // an unsteady finger
        _board.Release();
        Assert.Equal(["button"], _board.Clicks);

        for (int y = 600; y >= 400; y -= 10) _board.Press(500, y);
        Assert.Equal(700, area.Content.Host.Position.Y);
        _board.Release();
        Assert.Single(_board.Clicks);
        for (int i = 0; i < 120; i++) _board.Engine.Step();
        Assert.InRange(area.Content.Host.Position.Y, 400, 650); // it glides on, and rests

        _board.Press(500, 600);
        _board.Press(900, -9000);
        Assert.Equal(new Vector3(500, 100, 0), area.Content.Host.Position); // its upper end, and no way sideways
    }

    private sealed class Pad : Script, IPointerListener, IDragListener
    {
        public List<string> Heard { get; } = [];

        public void PointerDown(Touch touch) => Heard.Add($"{touch.Id} down");
        public void PointerUp(Touch touch) => Heard.Add($"{touch.Id} up");
        public void PointerClick(Touch touch) => Heard.Add($"{touch.Id} click");
        public void PointerDrag(Touch touch) => Heard.Add($"{touch.Id} moves {touch.Delta}");
    }
}
