namespace SceneEngine;

/// <summary>
/// A script that hears of presses on its rectangle and on everything below it in the tree, unless a listener there is
/// nearer. It covers what lies under it even when it shows nothing.
/// </summary>
public interface IPointerListener
{
    void PointerDown(Touch touch) { }

    /// <summary>The finger was lifted, wherever it is by then.</summary>
    void PointerUp(Touch touch) { }

    /// <summary>Comes after the up when the finger stayed on the rectangle all the time.</summary>
    void PointerClick(Touch touch) { }
}

/// <summary>A script that hears how a finger moves after it came down on its rectangle or on something below it in the tree.</summary>
public interface IDragListener
{
    void PointerDrag(Touch touch);
}
