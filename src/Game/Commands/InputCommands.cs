using SceneEngine;
using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

// An input action with this index, told to every entity that listens to input.

public struct InputStartedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <summary>In every frame from the action's first performance on, also after its end.</summary>
public struct InputCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

public struct InputPerformedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

public struct InputEndedCommand : IGlobalCommand
{
    public int Index;
    public InputContext Context;
}

/// <summary>One finger has moved by so many pixels.</summary>
public struct ScreenDragCommand : IGlobalCommand
{
    public Vector2 Delta { get; internal set; }
}

/// <summary>Two fingers have moved apart by so many pixels, or together when negative.</summary>
public struct ScreenZoomCommand : IGlobalCommand
{
    public float Value;
}
