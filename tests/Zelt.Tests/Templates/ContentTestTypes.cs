using Helpers;
using Predicates;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Zelt.Tests.Content;

public sealed class SeatComponent : BaseComponent, IHaveActor
{
    public Actor? Actor { get; set; }
}

public sealed class DriverSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }
}

public sealed class RouteComponent : BaseComponent
{
    public List<int> Stops = [];
}

/// <summary>Has fields of every kind that documents write as a name.</summary>
public sealed class TollComponent : BaseComponent
{
    public WeaponIdentifier? Weapon;
    public IdentifierContainer? Anything;
    [IdentifierDropDown(nameof(FXIdentifier))] public int Fx;
    [ComponentIDDropDown] public int Type;
    [EntityContainerIDDropDown(nameof(TollComponent))] public int Template;
    [EntityContainerDropDown(nameof(TollComponent))] public EntityContainer[] Templates = [];
    public ActionBluePrint[] Actions = [];
}

public sealed class PayAction : IAction
{
    public int Price;

    public void Action(Entity entity)
    {
    }
}

public sealed class PayActionBlueprint : ActionBluePrint<PayAction>;

public sealed class IsCalledPredicate : IPredicate
{
    public string Name = "";

    public bool IsReady(Entity? target, Entity? owner) => target!.ID == Name;
}

public sealed class IsCalledPredicateBlueprint : PredicateBluePrintContainer<IsCalledPredicate>;
