using System.Numerics;

namespace SceneEngine.Tests.Canvas;

/// <summary>A canvas to put rectangles on, and a finger to touch them.</summary>
internal sealed class Board : IDisposable
{
    private Vector2 finger;

    public Board()
    {
        Engine.Log.Written += (_, text) => Errors.Add(text);
        Top = AddCanvas();
    }

    public GameEngine Engine { get; } = new();
    public SceneObject Top { get; }

    /// <summary>Names of clicked buttons.</summary>
    public List<string> Clicks { get; } = [];

    public List<string> Errors { get; } = [];

    public SceneObject AddCanvas(int order = 0, SceneObject? parent = null)
    {
        var host = Engine.Scene.Create("canvas", parent);
        host.Add(new SceneEngine.Canvas { Order = order });
        return host;
    }

    /// <param name="x">The x of the rectangle's middle, in design pixels.</param>
    public CanvasRect Put(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var rect = Engine.Scene.Create(name, parent ?? Top).Add(new CanvasRect { Size = new Vector2(width, height) });
        rect.Host.Position = new Vector3(x, y, 0);
        return rect;
    }

    /// <summary>Puts a button of 100 x 100 pixels there.</summary>
    public Button PutButton(string name, float x, float y, SceneObject? parent = null)
    {
        var button = Put(name, x, y, 100, 100, parent).Host.Add<Button>();
        button.Clicked += () => Clicks.Add(name);
        return button;
    }

    public void Press(float x, float y) => Feed(new Vector2(x, y), true);
    public void Release() => Feed(finger, false);

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release();
    }

    public void Dispose() => Engine.Dispose();

    private void Feed(Vector2 finger, bool isDown)
    {
        this.finger = finger;
        Engine.Input.Feed(finger, isDown);
        Engine.Step();
    }
}
