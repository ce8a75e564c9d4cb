using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Player", "On the hero: when the health has run out, the battle is lost")]
public sealed class PlayerDeathSystem : BaseSystem, IHaveActor, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    [Required] public HealthComponent HealthComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        if (HealthComponent.Value <= 0)
            PlayerDead();
    }

    private void PlayerDead()
    {
        EntityManager.GetSingleComponent<CameraComponent>()?.Owner.Command(new SetFollowTargetCommand());

        // The system that took the last health may have marked the hero as dead already.
        if (!Owner.ContainsMask<IsDeadTagComponent>())
            Owner.AddComponent<IsDeadTagComponent>().AddComponentReactLocal();
        EntityManager.Command(new PlayerDeadCommand());
        Owner.RemoveZeltSystem<MoveSystem>();

        CollisionProvider.Withdraw(Actor!);
        if (Owner.TryGetComponent(out StateContextComponent? context))
            context.ExitFromStates();

        Owner.ZeltDestroyEndOfFrame();
    }
}
