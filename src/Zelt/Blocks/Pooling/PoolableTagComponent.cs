using Systems;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Poolable", "Can start and stop the scripts of the entity's pooled view; no code asks it to")]
public sealed class PoolableTagComponent : BaseComponent, IInitAfterView
{
    private IStartOnPooling[] startOnPoolings = [];
    private IStopOnPooling[] stopOnPoolings = [];

    public override void AfterInit()
    {
        if (!Owner.ContainsMask<SetupAfterViewTagComponent>())
            GatherPoolables();
    }

    public void InitAfterView() => GatherPoolables();

    public void Reset()
    {
        startOnPoolings = [];
        stopOnPoolings = [];
    }

    public void GatherPoolables()
    {
        if (!Owner.TryGetComponent(out ActorProviderComponent? provider))
            return;

        provider.Actor.TryGetComponents(out startOnPoolings);
        provider.Actor.TryGetComponents(out stopOnPoolings);
    }

    public void StartOnPooling()
    {
        foreach (var poolable in startOnPoolings)
            poolable.StartOnPooling();
    }

    public void StopOnPooling()
    {
        foreach (var poolable in stopOnPoolings)
            poolable.Stop();
    }
}
