using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

// The commands with an Index are sent to every entity with an InputListenerTagComponent. Index is the input action's identifier.

[Documentation("Input", "The player has started an input action")]
public struct InputStartedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <remarks>Sent from the first time that the action is performed, and even after the player has ended it.</remarks>
[Documentation("Zelt", "The last value of an input action, sent again in every frame")]
public struct InputCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

[Documentation("Zelt", "An input action has started, or its value has changed since")]
public struct InputPerformedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

[Documentation("Input", "The player has ended an input action")]
public struct InputEndedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <summary>Sent when the only finger on a <see cref="Components.TouchScreen"/> has moved by that many design pixels.</summary>
[Documentation("UI")]
public struct ScreenDragCommand : IGlobalCommand
{
    public Vector2 Delta { get; internal set; }
}

[Documentation("Camera", "Input", "Two fingers have moved apart by so many design pixels, or together when negative")]
public struct ScreenZoomCommand : IGlobalCommand
{
    public float Value;
}
