using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Input", "Sends the player's input actions to every entity with an InputListenerTagComponent, in all worlds")]
[RequiredAtContainer(typeof(InputActionsComponent))]
[Feature("InputManager")]
[BluePrint]
public sealed class InputListenSystem : BaseSystem, IPriorityUpdatable
{
    [Required] private InputActionsComponent inputActions = null!;

    private readonly List<UpdateableAction> actions = [];

    public int Priority => -5;

    /// <summary>Only actions of the first map are reported. Each of them needs an identifier.</summary>
    public override void InitSystem()
    {
        var map = inputActions.Actions.Maps[0];
        map.Enable();
        foreach (var action in map.Actions)
            actions.Add(Link(action));
    }

    public void PriorityUpdateLocal()
    {
        foreach (var action in actions)
            action.UpdateAction();
    }

    public void SendCommandToAllListeners<T>(T command) where T : struct, ICommand
    {
        if (!EntityManager.IsAlive)
            return;

        foreach (var world in EntityManager.Worlds)
        {
            if (world is null)
                continue;

            foreach (var listener in world.GetFilter<InputListenerTagComponent>())
                listener.Command(command);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var action in actions)
            action.Dispose();

        actions.Clear();
    }

    private UpdateableAction Link(InputAction action)
    {
        var index = IdentifierOf(action.Name);
        var linked = new UpdateableAction(index, action);
        linked.OnStart += (index, context) => SendCommandToAllListeners(new InputStartedCommand { Index = index, Context = context });
        linked.OnEnd += (index, context) => SendCommandToAllListeners(new InputEndedCommand { Index = index, Context = context });
        linked.OnUpdate += (index, context) => SendCommandToAllListeners(new InputCommand { Index = index, Context = context });
        linked.OnPerformed += (index, context) => SendCommandToAllListeners(new InputPerformedCommand { Index = index, Context = context });
        return linked;
    }

    private int IdentifierOf(string action)
    {
        foreach (var settings in inputActions.InputActionSettings)
        {
            if (settings.ActionName == action)
                return settings.Identifier.Id;
        }

        throw new InvalidOperationException($"the input action \"{action}\" has no identifier among the inputActionSettings");
    }
}
