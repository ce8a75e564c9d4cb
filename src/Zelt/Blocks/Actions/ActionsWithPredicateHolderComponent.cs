using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Predicates", "GameLogic",
    "Actions by action identifier, each with its own conditions; no system runs them")]
public sealed class ActionsWithPredicateHolderComponent : BaseComponent, IActionsHolderComponent
{
    public ActionAndPredicateBPToIdentifier[] ActionAndPredicateBPToIdentifiers = [];

    public void ExecuteAction(int index, Entity? entity = null)
    {
        entity ??= Owner;
        foreach (var entry in ActionAndPredicateBPToIdentifiers)
        {
            if (entry.ActionIdentifier.Id != index)
                continue;

            foreach (var container in entry.ActionBluePrints)
            {
                if (PredicateBluePrint.AreReady(container.Predicates, entity))
                    container.ActionBluePrint.GetAction().Action(entity);
            }
        }
    }
}

public struct ActionAndPredicateBPToIdentifier
{
    public ActionIdentifier ActionIdentifier;
    public ActionWithPredicateContainer[] ActionBluePrints;
}

public sealed class ActionWithPredicateContainer
{
    public List<PredicateBluePrint> Predicates = [];
    public ActionBluePrint ActionBluePrint = null!;
}
