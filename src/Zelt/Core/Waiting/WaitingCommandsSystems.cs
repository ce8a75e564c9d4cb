using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Counts the world's waiting callbacks down in the delta step and calls each once. What a callback adds is first counted in
/// the next frame.
/// </summary>
public sealed class WaitingCommandsSystems : BaseSystem, IUpdatableDelta,
    IReactGlobalCommand<WaitAndEntityCallbackCommand>, IReactGlobalCommand<WaitAndCallbackCommand>
{
    private readonly ZeltList<WaitAndEntityCallbackCommand> waitAndCallbackEntityCommands = new(8);
    private readonly ZeltList<WaitAndCallbackCommand> waitCallbackCommands = new(8);

    public Guid ListenerGuid { get; } = Guid.NewGuid();

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(WaitAndEntityCallbackCommand command) => waitAndCallbackEntityCommands.Add(command);

    public void CommandGlobalReact(WaitAndCallbackCommand command)
    {
        if (command.Commandguid == Guid.Empty)
            command.Commandguid = Guid.NewGuid();

        waitCallbackCommands.Add(command);
    }

    public void UpdateLocalDelta(float deltaTime)
    {
        WaitAndCallBackEntityProcess(deltaTime);
        WaitAndCallBackProcess(deltaTime);
    }

    // In both passes an entry leaves its list before its callback runs: one that throws fires once and holds nobody up.
    private void WaitAndCallBackEntityProcess(float deltaTime)
    {
        var index = 0;
        for (var left = waitAndCallbackEntityCommands.Count; left > 0; left--)
        {
            ref var waiting = ref waitAndCallbackEntityCommands[index];
            if (waiting.IsOnRun)
                waiting.Timer -= deltaTime;

            if (!waiting.IsOnRun || waiting.Timer > 0)
            {
                index++;
                continue;
            }

            var (callBack, waiter) = (waiting.CallBack, waiting.CallBackWaiter);
            waitAndCallbackEntityCommands.RemoveAt(index);
            callBack?.Invoke(waiter);
        }
    }

    private void WaitAndCallBackProcess(float deltaTime)
    {
        var index = 0;
        for (var left = waitCallbackCommands.Count; left > 0; left--)
        {
            ref var waiting = ref waitCallbackCommands[index];
            waiting.Timer -= deltaTime;
            if (waiting.Timer > 0)
            {
                index++;
                continue;
            }

            var callBack = waiting.CallBack;
            waitCallbackCommands.RemoveAt(index);
            callBack?.Invoke();
        }
    }
}
