using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core;

/// <summary>Runs once, after so many seconds. Taken out again by equal time left and equal action.</summary>
public record struct DelayedAction(float TimeToRun, Action? Action) : IRegisterUpdatable;

/// <summary>Runs in every update until it gives true.</summary>
public readonly record struct AddUpdateWithPredicate(Func<bool> Func) : IRegisterUpdatable;

/// <summary>Runs once, in the next update.</summary>
public readonly record struct DispatchGlobalCommand(Action Action) : IRegisterUpdatable;

/// <summary>Delayed actions, queued ones and polled predicates, in this order. Whoever makes one calls its update.</summary>
public sealed class UpdateModuleReacts :
    IRegisterUpdate<DelayedAction>, IRegisterUpdate<AddUpdateWithPredicate>, IRegisterUpdate<DispatchGlobalCommand>
{
    private static float currentDeltaTime;

    private readonly Queue<Action> queueFromAsync = new();
    private readonly HashSet<Func<bool>> updateFuncs = [];
    private readonly List<DelayedAction> delayedActions = new(16);

    /// <summary>Takes the seconds of the latest update, of whichever module, off the timer.</summary>
    public static void UpdateTimer(ref float timer) => timer -= currentDeltaTime;

    public void Register(DelayedAction updatable, bool add) => delayedActions.AddOrRemoveElement(updatable, add);

    public void Register(AddUpdateWithPredicate updatable, bool add) => updateFuncs.Add(updatable.Func);

    public void Register(DispatchGlobalCommand updatable, bool add) => queueFromAsync.Enqueue(updatable.Action);

    public void UpdateLocal(float deltaTime)
    {
        currentDeltaTime = deltaTime;

        var index = 0;
        for (var left = delayedActions.Count; left > 0 && index < delayedActions.Count; left--)
        {
            var delayed = delayedActions[index];
            delayed.TimeToRun -= deltaTime;
            if (delayed.TimeToRun > 0)
            {
                delayedActions[index++] = delayed;
                continue;
            }

            delayedActions.RemoveAt(index);
            delayed.Action?.Invoke();
        }

        while (queueFromAsync.TryDequeue(out var action))
            action();

        // The set may lose entries while it is walked, but a predicate must not add any.
        foreach (var func in updateFuncs)
            if (func())
                updateFuncs.Remove(func);
    }
}
