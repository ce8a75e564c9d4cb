using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core;

/// <summary>
/// Lets an <see cref="UpdateModuleReacts"/> run an action once after a delay. To remove it, pass an equal one, with the same action and the
/// same time left.
/// </summary>
public record struct DelayedAction(float TimeToRun, Action? Action) : IRegisterUpdatable;

/// <summary>Lets an <see cref="UpdateModuleReacts"/> run a function in every update until it returns true.</summary>
public readonly record struct AddUpdateWithPredicate(Func<bool> Func) : IRegisterUpdatable;

/// <summary>Lets an <see cref="UpdateModuleReacts"/> run an action once in its next update.</summary>
public readonly record struct DispatchGlobalCommand(Action Action) : IRegisterUpdatable;

/// <summary>Runs delayed actions, then queued ones, then repeated functions. The code that creates the module has to update it.</summary>
public sealed class UpdateModuleReacts :
    IRegisterUpdate<DelayedAction>, IRegisterUpdate<AddUpdateWithPredicate>, IRegisterUpdate<DispatchGlobalCommand>
{
    private static float currentDeltaTime;

    private readonly Queue<Action> queueFromAsync = new();
    private readonly HashSet<Func<bool>> updateFuncs = [];
    private readonly List<DelayedAction> delayedActions = new(16);

    /// <summary>Subtracts the length of the last update, of any of these modules, from the timer.</summary>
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

        // The set may shrink during the loop, but the functions must not register others.
        foreach (var func in updateFuncs)
            if (func())
                updateFuncs.Remove(func);
    }
}
