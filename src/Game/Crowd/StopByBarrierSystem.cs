using Commands;
using Components;
using Helpers;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Marks each enemy that touches the tower as stopped by it")]
public sealed class StopByBarrierSystem : BaseSystem, IReactCommand<Trigger2dEnterCommand>, IReactCommand<Trigger2dExitCommand>
{
    public override void InitSystem()
    {
    }

    public void CommandReact(Trigger2dEnterCommand command)
    {
        if (!command.Collider.TryGetEntityFromCollision(out var enemy) || !enemy.IsAliveAndNotDead())
            return;

        var held = enemy.GetOrAddComponent<StopedByBarrierTagComponent>();
        held.Barrier = Owner.GetAliveEntity();
        held.AddComponentReactLocal();
    }

    public void CommandReact(Trigger2dExitCommand command)
    {
        if (!command.Collider.TryGetEntityFromCollision(out var enemy) || !enemy.TryGetComponent(out StopedByBarrierTagComponent? held))
            return;

        enemy.RemoveComponent(held);
        held.RemoveComponentReactLocal();
    }
}
