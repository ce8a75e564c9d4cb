using System.Buffers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Action", "Database",
    "Asynchronous actions by action identifier; no system runs them")]
public sealed class AsyncActionsHolderComponent : BaseComponent, IAsyncActionsHolderComponent, IDisposable
{
    [NonSerialized] public ZeltList<AsyncActionsToIdentifier> Actions = new(4);

    public AsyncActionBPToIdentifier[] ActionBPToIdentifiers = [];

    public override void Init()
    {
        foreach (var entry in ActionBPToIdentifiers)
        {
            var actions = new List<IAsyncAction>(entry.ActionBluePrints.Length);
            foreach (var bluePrint in entry.ActionBluePrints)
                actions.Add(bluePrint.GetAction());

            Actions.Add(new AsyncActionsToIdentifier { ID = entry.ActionIdentifier.Id, Actions = actions });
        }
    }

    public async Task ExecuteAction(int index, Entity to, Entity from)
    {
        var groups = Actions;
        for (var i = 0; i < groups.Count; i++)
        {
            if (groups[i].ID == index)
                await ExecuteTogether(groups[i].Actions, to, from);
        }
    }

    /// <summary>Runs all actions with this identifier, one after the other.</summary>
    public async Task ExecuteActionSequentialy(int index, Entity to, Entity from)
    {
        var groups = Actions;
        for (var i = 0; i < groups.Count; i++)
        {
            if (groups[i].ID != index)
                continue;

            foreach (var action in groups[i].Actions)
                await action.ActionAsync(to, from, default);
        }
    }

    /// <summary>Actions that are running already are not stopped.</summary>
    public void Dispose()
    {
        foreach (var group in Actions)
        {
            foreach (var action in group.Actions)
                (action as IDisposable)?.Dispose();
        }
    }

    private static async Task ExecuteTogether(List<IAsyncAction> actions, Entity to, Entity from)
    {
        var tasks = ArrayPool<Task>.Shared.Rent(actions.Count);
        try
        {
            for (var i = 0; i < actions.Count; i++)
                tasks[i] = actions[i].ActionAsync(to, from, default);

            await Task.WhenAll(tasks.AsSpan(0, actions.Count));
        }
        finally
        {
            ArrayPool<Task>.Shared.Return(tasks, clearArray: true);
        }
    }
}

public struct AsyncActionsToIdentifier
{
    public int ID;
    public List<IAsyncAction> Actions;
}

public struct AsyncActionBPToIdentifier
{
    public ActionIdentifier ActionIdentifier;
    public AsyncActionBluePrint[] ActionBluePrints;
}
