using System.Numerics;

namespace SceneEngine;

/// <summary>A finger on the screen, or the left mouse button while it is held, as it stands in this game frame.</summary>
/// <param name="Id">Stays the same from the frame in which the finger goes down to the one in which it is lifted.</param>
/// <param name="Position">In design pixels, like <see cref="Input.Pointer"/>.</param>
/// <param name="Delta">How far it has moved since the last frame.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, bool WentDown, bool WentUp);
