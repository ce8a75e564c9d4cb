using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("FX", "Character", "Plays the effects in a unit's view at the events of its animations, and shows the effect of its death")]
public sealed class UnitFXSystem : BaseSystem, IHaveActor, IInitAfterView, IReactCommand<AnimationEventCommand>,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    private static readonly int deathPoof = IndexGenerator.GenerateIndex("DeathPoof");

    [Required] private FXReferenceHolderComponent fxReferenceHolder = null!;

    private IPlayFX[] fxOnView = [];
    private DeathFxPointMonoComponent? deathFxPoint;
    private bool inProgress;

    public Actor? Actor { get; set; }

    public override void InitSystem() => Actor!.TryGetComponents(out fxOnView);

    public void InitAfterView()
    {
        deathFxPoint = Actor!.SceneObject.GetInTree<DeathFxPointMonoComponent>();
        InitSystem();
    }

    public void CommandReact(AnimationEventCommand command)
    {
        foreach (var effect in fxOnView)
        {
            if (effect.Id == command.Id)
                effect.Play(true);
        }
    }

    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command) => GameEngine.Current.MainThread.Forget(SpawnDeathFx());

    /// <summary>
    /// Shows the effect of the unit's death, if it has one. Does nothing while an earlier call is still waiting for its effect.
    /// </summary>
    public async Task SpawnDeathFx()
    {
        if (inProgress || !fxReferenceHolder.TryGetFXReference(deathPoof, out var effect))
            return;

        inProgress = true;
        try
        {
            var place = deathFxPoint?.Host.Position ?? Owner.GetPosition();
            var order = Owner.TryGetComponent(out SortingOrderComponent? sorting) ? sorting : null;
            var view = await Owner.World.GetSingleSystem<PoolingSystem>()!.GetViewFromPool(effect, place);
            if (order is not null)
                view.Get<IHaveRendererSorting>()?.SetSortingOrder(order.SortingOrder);
            view.Get<IDeathEffect>()?.Show(Owner);
        }
        finally
        {
            inProgress = false;
        }
    }

    public void Reset()
    {
        deathFxPoint = null;
        fxOnView = [];
    }

    public override void Dispose()
    {
        base.Dispose();
        Reset();
    }
}
