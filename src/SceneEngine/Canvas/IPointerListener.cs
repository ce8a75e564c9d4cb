namespace SceneEngine;

/// <summary>
/// A script that is told of presses on its rectangle and on everything below it in the tree, unless
/// there is a nearer listener. It catches presses on what it covers even when it shows nothing.
/// </summary>
public interface IPointerListener
{
    void PointerDown(Touch touch) { }

    /// <summary>The finger was lifted, wherever it is on the screen by then.</summary>
    void PointerUp(Touch touch) { }

    /// <summary>
    /// Follows <see cref="PointerUp"/> when the finger stayed on the rectangle, dragged no area around it, and the window kept the focus.
    /// </summary>
    void PointerClick(Touch touch) { }
}

/// <summary>
/// A script that is told how a finger moves after it was pressed on the script's rectangle or on something below it in the tree.
/// </summary>
public interface IDragListener
{
    void PointerDrag(Touch touch);
}
