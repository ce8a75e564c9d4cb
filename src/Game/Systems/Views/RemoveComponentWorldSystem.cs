using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Takes components off entities at the end of the frame, then puts others on.</summary>
public sealed class RemoveComponentWorldSystem : BaseSystem,
    IReactGlobalCommand<RemoveZeltComponentWorldCommand>, IReactGlobalCommand<AddZeltComponentWorldCommand>
{
    private readonly Queue<IComponent> componentsForRemove = new(8);
    private readonly Queue<AddZeltComponentWorldCommand> componentsToAdd = new(8);

    public override void InitSystem() => Owner.World.GlobalUpdateSystem.PreFinishUpdate += React;

    public void CommandGlobalReact(RemoveZeltComponentWorldCommand command) => componentsForRemove.Enqueue(command.Component);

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
        while (componentsForRemove.TryDequeue(out var component))
        {
            if (component is { IsAlive: true })
                component.Owner.RemoveComponent(component);
        }

        while (componentsToAdd.TryDequeue(out var command))
        {
            if (command.Component is not null)
                command.Entity.AddComponent(command.Component);
        }
    }
}
