namespace SceneEngine;

/// <summary>Fades its object and all below together, and says whether they can be touched.</summary>
public sealed class CanvasGroup : Script
{
    /// <summary>0 to 1. At 0 the group is neither painted nor touched.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False switches all buttons below off. They still cover what lies under them.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets the pointer through to what lies under the group.</summary>
    public bool BlocksPointer { get; set; } = true;
}
