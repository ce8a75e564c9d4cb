namespace SceneEngine;

/// <summary>A layer of widgets over the scene. One with a higher order lies above the others.</summary>
public sealed class Canvas : Script
{
    public int Order { get; set; }
}
