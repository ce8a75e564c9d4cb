using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

// An input action with this index, told to every entity that listens to input.

[Documentation("Input", "The player begins an input action")]
public struct InputStartedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <remarks>Comes in every frame from the action's first performance on, also after its end.</remarks>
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

/// <summary>One finger has moved by so many pixels.</summary>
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
