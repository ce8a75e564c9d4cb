using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Lets the icons of a reward fly to where it is counted. The shown number grows with each icon that arrives; the player owns everything
/// already. A target that disappears is remembered, and the icons arrive there.
/// </summary>
public abstract class BaseDrawResourceSystem : BaseSystem, IUpdatable, IReactCommand<DrawGlobalResourceRewardCommand>
{
    [Required] public ViewReferenceGameObjectComponent ViewReferenceGameObjectComponent = null!;

    private readonly ZeltList<MoveResourceContext> resources = [];
    private readonly Queue<MoveResourceContext> removeQueue = [];

    public override void InitSystem()
    {
    }

    public void CommandReact(DrawGlobalResourceRewardCommand command) =>
        GameEngine.Current.MainThread.Forget(Draw(command.GlobalResourceRewardCommand));

    public virtual void UpdateLocal()
    {
        var delta = GameEngine.Current.Clock.Delta;
        for (var i = 0; i < resources.Count; i++)
        {
            if (!Move(ref resources[i], delta))
                continue;

            removeQueue.Enqueue(resources[i]);
            resources.RemoveAtSwap(i);
        }

        while (removeQueue.TryDequeue(out var arrived))
        {
            arrived.Resource.Destroy();
            OnComplete(arrived.CounterID, arrived.Amount);
        }
    }

    protected abstract Task Draw(GlobalResourceRewardCommand reward);

    /// <summary>Puts the icon where it is now.</summary>
    /// <param name="progress">1 is the end of its flight; it may lie beyond.</param>
    protected abstract void Place(in MoveResourceContext resource, float progress);

    protected void Send(in MoveResourceContext resource) => resources.Add(resource);

    protected Task<SceneObject> CreateResource(Vector3 place) =>
        EntityManager.GetSingleSystem<AssetService>()!.GetAssetInstance(ViewReferenceGameObjectComponent.ViewReference, place);

    protected virtual void OnComplete(int counterId, int amount) =>
        EntityManager.Command(new UpdateVisualRewardCounterCommand { CounterID = counterId, Amount = amount });

    /// <summary>The icons are gone, and nothing is counted for them.</summary>
    protected void DropAll()
    {
        foreach (var resource in resources)
            resource.Resource.Destroy();
        resources.Clear();
    }

    /// <summary>True when the icon has arrived.</summary>
    private bool Move(ref MoveResourceContext resource, float delta)
    {
        if (resource.TargetTransform is { Exists: true } target)
            resource.AlternativeTargetPosition = target.Position;
        if (resource.Delay > 0)
        {
            resource.Delay -= delta;
            return false;
        }

        resource.CurrentTime += delta;
        var progress = resource.CurrentTime / resource.Duration;
        Place(resource, progress);
        return progress >= 1;
    }
}
