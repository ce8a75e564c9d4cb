using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Abilities",
    "Lets plasma stream out of the weapon as long as it attacks, and more of it during an ultimate attack")]
public sealed class PlasmaAbilityAnimationSystem : WeaponSkeletonSystem, IUpdatable, IReactCommand<AfterCommand<ExecuteAbilityByTypeCommand>>
{
    private IPlayFX[] fxOnView = [];
    private bool isShooting;
    private bool isUltimate;

    public override void InitSystem()
    {
        base.InitSystem();
        Actor!.TryGetComponents(out fxOnView);
        Stream(false);
    }

    public void UpdateLocal()
    {
        if (IsInUltimate == isUltimate)
            return;

        isUltimate = !isUltimate;
        foreach (var effect in fxOnView)
            (effect as IHaveVisualStyle)?.SetVisualStyle(isUltimate ? VisualStyleIdentifierMap.UltimateAttack : VisualStyleIdentifierMap.CommonAttack);
        Stream(isUltimate || isShooting);
    }

    public void CommandReact(AfterCommand<ExecuteAbilityByTypeCommand> command)
    {
        if (command.Value.TypeIndex != AbilityTypeIdentifierMap.FirstSkill || command.Value.Enable == isShooting)
            return;

        isShooting = command.Value.Enable;
        // An ordinary attack that ends during the ultimate attack must not stop the ultimate's stream.
        if (!IsInUltimate)
            Stream(isShooting);
        if (isShooting)
            Play(AnimationIdentifierMap.Attack);
        else
            Stop(AnimationIdentifierMap.Attack);
    }

    public override void Reset()
    {
        base.Reset();
        fxOnView = [];
        isShooting = isUltimate = false;
    }

    private bool IsInUltimate => Owner.ContainsMask<UltimateInProgressTagComponent>();

    private void Stream(bool enable)
    {
        foreach (var effect in fxOnView)
            effect.Play(enable);
    }
}
