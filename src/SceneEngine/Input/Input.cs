using System.Numerics;

namespace SceneEngine;

/// <summary>Pointer and keys as they stand in this game frame. The window feeds them, a test may as well.</summary>
public sealed class Input
{
    private readonly HashSet<string> _keys = [], _newKeys = [], _fed = [];
    private Vector2 _nextPointer;
    private bool _nextDown, _pressed;

    /// <summary>Where the pointer is, in design pixels: 1080 x 1920, from the bottom left.</summary>
    public Vector2 Pointer { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>True in the one frame in which the pointer went down.</summary>
    public bool WentDown { get; private set; }

    public bool WentUp { get; private set; }

    public bool IsKeyDown(string key) => _keys.Contains(key);

    /// <summary>True in the one frame in which the key went down.</summary>
    public bool WentKeyDown(string key) => _newKeys.Contains(key);

    /// <summary>A press shorter than a frame still counts: it goes down in the next frame and up in the one after.</summary>
    public void Feed(Vector2 pointer, bool down)
    {
        _nextPointer = pointer;
        _nextDown = down;
        _pressed |= down;
    }

    /// <summary>Names of the keys that are down now.</summary>
    public void Feed(IEnumerable<string> keysDown)
    {
        _fed.Clear();
        _fed.UnionWith(keysDown);
    }

    internal void Tick()
    {
        bool was = IsDown;
        Pointer = _nextPointer;
        IsDown = _nextDown || _pressed && !was;
        _pressed = false;
        WentDown = IsDown && !was;
        WentUp = !IsDown && was;

        _newKeys.Clear();
        foreach (string key in _fed)
            if (!_keys.Contains(key)) _newKeys.Add(key);
        _keys.Clear();
        _keys.UnionWith(_fed);
    }
}
