using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Damage", "The pool of damage numbers")]
public sealed class DamagePrefabProviderComponent : BaseComponent, IWorldSingleComponent
{
    private const int NeededCount = 64;

    [Stored, Carrying(typeof(DamageUIMonoComponent))] private ObjectTemplate damageUIMonoComponent = null!;

    private readonly Queue<DamageUIMonoComponent> damageUIMonoComponentStack = new(NeededCount);

    public void WarmUP(SceneObject canvas)
    {
        for (var i = 0; i < NeededCount; i++)
            ReturnToPool(Make(canvas));
    }

    /// <summary>The unused number that has rested longest, or a new one.</summary>
    public DamageUIMonoComponent GetDamageUiFromPool(SceneObject canvas) =>
        damageUIMonoComponentStack.TryDequeue(out var idle) ? idle : Make(canvas);

    public void ReturnToPool(DamageUIMonoComponent number)
    {
        damageUIMonoComponentStack.Enqueue(number);
        number.Host.Active = false;
    }

    private DamageUIMonoComponent Make(SceneObject canvas) =>
        damageUIMonoComponent.Instantiate(GameEngine.Current, canvas).Get<DamageUIMonoComponent>()!;
}
