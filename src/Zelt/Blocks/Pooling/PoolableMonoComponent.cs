using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Calls a view's scripts when the view is taken from its pool and when it is returned")]
public sealed class PoolableMonoComponent : Script, IPoolableView
{
    private readonly List<IStartOnPooling> starts = [];
    private readonly List<IStopOnPooling> stops = [];

    public SceneObject View => Host;

    void IPoolableView.Start()
    {
        starts.Clear();
        Host.GetAllInTree(starts, inactiveToo: false);
        foreach (var start in starts)
            Hook.Call(start, static start => start.StartOnPooling());
    }

    public void Stop()
    {
        stops.Clear();
        Host.GetAllInTree(stops, inactiveToo: false);
        foreach (var stop in stops)
            Hook.Call(stop, static stop => stop.Stop());
    }
}
