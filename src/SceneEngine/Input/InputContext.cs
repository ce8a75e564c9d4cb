using System.Numerics;

namespace SceneEngine;

public enum InputPhase { Started, Performed, Cancelled }

/// <summary>What an input action reports when it starts, is performed or ends.</summary>
/// <param name="Value">The action's value at that moment.</param>
public readonly record struct InputContext(InputAction Action, InputPhase Phase, Vector2 Value);
