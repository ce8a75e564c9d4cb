using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Records which commands and entity changes reach it, and answers requests. No entity of the game has this system.
/// The framework does not report components by itself, so tests have to call the methods for them.
/// </summary>
[Documentation("Test", "Zelt", "this system test components react functionality")]
public sealed class StressTestReactsSystem : BaseSystem, IReactEntity, IAfterEntityInit,
    IRequestProvider<StressTestReactsSystem, StressTestGlobalCommand>, IRequestProvider<StressTestGlobalCommand>,
    IReactCommand<StressTestLocalCommand>, IReactGlobalCommand<StressTestGlobalCommand>
{
    public bool ReactGlobalAdd;
    public bool ReactGlobalRemove;
    public bool ReactComponentLocalAdd;
    public bool ReactComponentLocalRemove;
    public bool GenericGlobalAdd;
    public bool GenericGlobalRemove;
    public bool GenericLocalAdd;
    public bool GenericLocalRemove;
    public bool EntityAdded;
    public bool EntityRemoved;
    public bool GlobalReact;

    /// <summary>
    /// Is true at the start and only changes with a command, so it shows whether a command still came after the system was removed.
    /// </summary>
    public bool GlobalReactRemoved = true;

    public bool LocalReact;

    /// <inheritdoc cref="GlobalReactRemoved"/>
    public bool LocalReactRemoved = true;

    public Guid ListenerGuid => SystemGuid;

    public override void InitSystem()
    {
    }

    public void AfterEntityInit() => Owner.GetOrAddComponent<TestInitComponent>();

    public void CommandGlobalReact(StressTestGlobalCommand command) => GlobalReact = GlobalReactRemoved = command.Param;

    public void CommandReact(StressTestLocalCommand command) => LocalReact = LocalReactRemoved = command.Param;

    public void EntityReact(Entity entity, bool isAdded) => Note(isAdded, ref EntityAdded, ref EntityRemoved);

    public StressTestReactsSystem Request(StressTestGlobalCommand command) => this;

    public StressTestGlobalCommand Request() => new() { Param = true };

    public void ComponentReact(TestReactComponent? component, bool isAdded)
    {
        Check(component);
        Note(isAdded, ref ReactComponentLocalAdd, ref ReactComponentLocalRemove);
    }

    public void ComponentReact(ICounter? component, bool isAdded)
    {
        Check(component);
        Note(isAdded, ref GenericGlobalAdd, ref GenericGlobalRemove);
    }

    public void ComponentReactLocal(ICounter? component, bool isAdded)
    {
        Check(component);
        Note(isAdded, ref GenericLocalAdd, ref GenericLocalRemove);
    }

    /// <summary>Logs an error when a component was reported as removed while the world still has one.</summary>
    public void ComponentReactGlobal(TestReactComponent? component, bool isAdded)
    {
        Check(component);
        if (!isAdded)
        {
            var left = Owner.World.GetFilter<TestReactComponent>();
            left.ForceUpdateFilter();
            if (left.Count > 0)
                ZeltDebug.LogError("in remove component we have problems");
        }

        Note(isAdded, ref ReactGlobalAdd, ref ReactGlobalRemove);
    }

    private static void Note(bool isAdded, ref bool added, ref bool removed) => (isAdded ? ref added : ref removed) = true;

    private static void Check(TestReactComponent? component)
    {
        if (component is not { IsAlive: true })
            throw new InvalidOperationException("Component null or not alive");
    }

    private static void Check(ICounter? component)
    {
        if (component is null)
            throw new InvalidOperationException("Generic component null");
    }
}
