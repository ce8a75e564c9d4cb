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

    public float TimeOfSlowDown => timeOfSlowDown;
}

[Documentation("Abilities", "How much and for how long an ability slows its target down")]
public sealed class SlowDownConfigComponent : StatusAbilityConfigComponent
{
    public float Delay = 0.5f;

    /// <summary>True keeps one enemy from slowing the same target down several times.</summary>
    public bool IsUnique;

    public override int StatusIdentifier => CounterIdentifierContainerMap.MoveSpeed;
}
