using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Removes components from entities at the end of the frame, then adds others")]
public sealed class RemoveComponentWorldSystem : BaseSystem,
    IReactGlobalCommand<RemoveZeltComponentWorldCommand>, IReactGlobalCommand<AddZeltComponentWorldCommand>
{
    // With its owner, since the component may belong to another entity by the end of the frame.
    private readonly Queue<(IComponent Component, AliveEntity Owner)> componentsForRemove = new(8);
    private readonly Queue<AddZeltComponentWorldCommand> componentsToAdd = new(8);

    public override void InitSystem() => Owner.World.GlobalUpdateSystem.PreFinishUpdate += React;

    public void CommandGlobalReact(RemoveZeltComponentWorldCommand command) =>
        componentsForRemove.Enqueue((command.Component, new AliveEntity(command.Component?.Owner)));

    public void CommandGlobalReact(AddZeltComponentWorldCommand command) => componentsToAdd.Enqueue(command);

    public override void Dispose()
    {
        base.Dispose();
        componentsForRemove.Clear();
        componentsToAdd.Clear();
        Owner.World.GlobalUpdateSystem.PreFinishUpdate -= React;
    }

    private void React()
    {
        while (componentsForRemove.TryDequeue(out var queued))
        {
            var (component, owner) = queued;
            if (owner.IsAlive && component.IsAlive && component.Owner == owner.Entity)
                owner.Entity.RemoveComponent(component);
        }

        while (componentsToAdd.TryDequeue(out var command))
        {
            if (command.Component is not null && command.Entity.IsAlive())
                command.Entity.AddComponent(command.Component);
        }
    }
}
