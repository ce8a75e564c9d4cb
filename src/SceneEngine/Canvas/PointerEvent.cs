using System.Numerics;

namespace SceneEngine;

/// <summary>Something that a finger or the mouse did on a canvas.</summary>
/// <param name="Id">Tells fingers apart; the mouse is 0.</param>
/// <param name="Position">In design pixels.</param>
/// <param name="Delta">How far the pointer came since the last event.</param>
public readonly record struct PointerEvent(int Id, Vector2 Position, Vector2 Delta);

/// <summary>
/// A script that wants to know of presses on its rectangle and on everything below it in the tree, unless a listener there
/// is nearer. It covers what lies under it, even when it shows nothing.
/// </summary>
public interface IPointerListener
{
    void PointerDown(PointerEvent press) { }

    /// <summary>The press ended, wherever the pointer is by then.</summary>
    void PointerUp(PointerEvent press) { }

    /// <summary>Comes after the up when the press never left the rectangle.</summary>
    void PointerClick(PointerEvent press) { }
}

/// <summary>A script that wants to know how the pointer moves after it was pressed on its rectangle or below in the tree.</summary>
public interface IDragListener
{
    void PointerDrag(PointerEvent drag);
}
