using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Action", "Database", "The actions that the entity runs on certain occasions, such as its death, by action identifier")]
public sealed class ActionsHolderComponent : BaseComponent, IActionsHolderComponent, IDisposable
{
    [NonSerialized] public List<ActionsToIdentifier> Actions = new(4);

    public ActionBPToIdentifier[] ActionBPToIdentifiers = [];

    public override void Init()
    {
        foreach (var entry in ActionBPToIdentifiers)
        {
            var actions = new List<IAction>(entry.ActionBluePrints.Length);
            foreach (var bluePrint in entry.ActionBluePrints)
                actions.Add(bluePrint.GetAction());

            Actions.Add(new ActionsToIdentifier { ID = entry.ActionIdentifier.Id, Actions = actions });
        }
    }

    public void ExecuteAction(int index, Entity? entity = null)
    {
        entity ??= Owner;
        foreach (var group in Actions)
        {
            if (group.ID != index)
                continue;

            foreach (var action in group.Actions)
                action.Action(entity);
        }
    }

    public void Dispose()
    {
        foreach (var group in Actions)
        {
            foreach (var action in group.Actions)
                (action as IDisposable)?.Dispose();
        }
    }
}

public struct ActionsToIdentifier
{
    public int ID;
    public List<IAction> Actions;
}

public struct ActionBPToIdentifier
{
    public ActionIdentifier ActionIdentifier;
    public ActionBluePrint[] ActionBluePrints;
}
