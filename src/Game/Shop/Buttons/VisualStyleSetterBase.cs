using SceneEngine;

namespace Components;

/// <summary>Gives a part of a button the look that tells what the player can do with it now.</summary>
public abstract class VisualStyleSetterBase : Script
{
    /// <summary>An unknown style changes nothing.</summary>
    /// <param name="visualStyleId">The hash of a <see cref="ZeltFramework.Engine.VisualStyleIdentifier"/>.</param>
    public abstract void SetVisualStyle(int visualStyleId);
}
