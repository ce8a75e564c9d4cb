using SceneEngine;

namespace Components;

/// <summary>Changes how a part of a button looks, for example when the player cannot pay.</summary>
public abstract class VisualStyleSetterBase : Script
{
    /// <summary>An unknown style changes nothing.</summary>
    /// <param name="visualStyleId">The hash of a <see cref="ZeltFramework.Engine.VisualStyleIdentifier"/>.</param>
    public abstract void SetVisualStyle(int visualStyleId);
}
