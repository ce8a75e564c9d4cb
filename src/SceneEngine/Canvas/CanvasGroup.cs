namespace SceneEngine;

/// <summary>Fades its object and everything below, and can make them ignore presses.</summary>
public sealed class CanvasGroup : Script
{
    /// <summary>0 to 1. At 0 the group is not painted and cannot be pressed.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False makes all buttons below ignore clicks, without shaking. They still catch presses on what they cover.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets presses through to what the group covers.</summary>
    public bool BlocksPointer { get; set; } = true;
}
