using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "How an ability changes a counter of its target")]
public abstract class StatusAbilityConfigComponent : BaseComponent
{
    [Stored] private EngineFloatModifier floatModifier = new();
    [Stored] private float timeOfSlowDown = 0;

    public abstract int StatusIdentifier { get; }

    public EngineFloatModifier FloatModifier => floatModifier;

    /// <summary>No system reads this: the effect lasts until the ability is switched off.</summary>
    public float TimeOfSlowDown => timeOfSlowDown;
}

[Documentation("Abilities", "How much an ability slows its target down")]
public sealed class SlowDownConfigComponent : StatusAbilityConfigComponent
{
    /// <summary>No system reads this: the effect begins at once.</summary>
    public float Delay = 0.5f;

    /// <summary>True keeps one enemy from slowing the same target down several times.</summary>
    public bool IsUnique;

    public override int StatusIdentifier => CounterIdentifierContainerMap.MoveSpeed;
}
