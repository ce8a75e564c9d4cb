namespace SceneEngine;

/// <summary>A picture that fills its rectangle on a canvas.</summary>
public sealed class Image : Script
{
    public Sprite? Sprite { get; set; }
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>0 to 1: how much of the picture is shown.</summary>
    public float Fill { get; set; } = 1;
}
