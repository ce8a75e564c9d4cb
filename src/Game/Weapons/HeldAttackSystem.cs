using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>An attack that lasts for some time and strikes again and again. After that the weapon has to cool down.</summary>
public abstract class HeldAttackSystem : BaseAbilitySystem, IUpdatable
{
    [Required] public CooldownComponent CooldownComponent = null!;
    [Required] public AttackDurationComponent AttackDurationComponent = null!;
    [Required] public TimeBetweenAttackComponent TimeBetweenAttackComponent = null!;

    private float currentAttackTime;
    private float currentTimeBetweenAttack;
    private bool isAttacking;

    public override void InitSystem() => currentAttackTime = 0;

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (enable == isAttacking)
            return;

        currentTimeBetweenAttack = 0;
        isAttacking = enable;
        if (!enable)
            BreakOff();
    }

    public void UpdateLocal()
    {
        if (!isAttacking)
            return;

        var delta = GameEngine.Current.Clock.Delta;
        currentAttackTime += delta;
        currentTimeBetweenAttack += delta;
        if (currentAttackTime >= AttackDurationComponent.Value)
        {
            End();
        }
        else if (currentTimeBetweenAttack >= TimeBetweenAttackComponent.Value)
        {
            currentTimeBetweenAttack = 0;
            if (AbilityOwner is { IsAlive: true, Entity: var weapon } && weapon.IsAliveAndNotDead() && Damage.TryGetValue(weapon, out var damage))
                Strike(weapon, damage);
        }
    }

    protected void End()
    {
        Owner.StartCooldown(CooldownComponent.Value);
        currentAttackTime = 0;
        isAttacking = false;
    }

    /// <summary>Called when the weapon stops before the attack's time is over.</summary>
    protected abstract void BreakOff();

    protected abstract void Strike(Entity weapon, float damage);
}
