using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

// These commands are sent to the world. Their Index says which input action they are about.

[Documentation("Input", "The player begins an input action")]
public struct InputStartedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <remarks>Sent in every frame once the action was performed for the first time, even after the player has stopped.</remarks>
[Documentation("Zelt", "The player goes on with an input action")]
public struct InputCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

[Documentation("Zelt", "The player carries out an input action")]
public struct InputPerformedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

[Documentation("Input", "The player ends an input action")]
public struct InputEndedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <summary>Sent when a finger has moved by that many pixels.</summary>
[Documentation("UI")]
public struct ScreenDragCommand : IGlobalCommand
{
    public Vector2 Delta { get; internal set; }
}

[Documentation("Camera", "Input", "Two fingers have moved apart by so many pixels, or together when negative")]
public struct ScreenZoomCommand : IGlobalCommand
{
    public float Value;
}
