using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Lets the icons of a reward fly to its counter. The player owns the reward from the start; only the shown number grows as icons arrive.
/// If the counter disappears, the icons fly to where it was.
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
        for (var i = resources.Count - 1; i >= 0; i--)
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

    /// <summary>Moves the icon to where it is at that progress.</summary>
    /// <param name="progress">1 is the end of the flight. It may be more.</param>
    protected abstract void Place(in MoveResourceContext resource, float progress);

    protected void Send(in MoveResourceContext resource) => resources.Add(resource);

    protected Task<SceneObject> CreateResource(Vector3 place) =>
        EntityManager.GetSingleSystem<AssetService>()!.GetAssetInstance(ViewReferenceGameObjectComponent.ViewReference, place);

    protected virtual void OnComplete(int counterId, int amount) =>
        EntityManager.Command(new UpdateVisualRewardCounterCommand { CounterID = counterId, Amount = amount });

    /// <summary>Removes all icons, without counting them as arrived.</summary>
    protected void DropAll()
    {
        foreach (var resource in resources)
            resource.Resource.Destroy();
        resources.Clear();
    }

    /// <summary>Moves the icon on. Returns true when it has arrived.</summary>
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
