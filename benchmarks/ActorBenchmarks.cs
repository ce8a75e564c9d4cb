using BenchmarkDotNet.Attributes;
using Components;
using Desktop;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Benchmarks;

/// <summary>
/// Creates and removes a block of the tower: only its view, new or from the pool, and the whole block with its components and
/// systems.
/// </summary>
public class ActorLife
{
    private const int Count = 100;

    private readonly SceneObject[] views = new SceneObject[Count];
    private readonly Actor[] actors = new Actor[Count];
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("actors-");
    private GameEngine engine = null!;
    private ActorContainer template = null!;
    private ObjectTemplate view = null!;
    private PoolingSystem pools = null!;

    [GlobalSetup]
    public void Setup()
    {
        engine = new GameEngine(1, null, Content.Load());
        engine.Platform.DataFolder = folder.FullName;
        engine.Log.Written += (level, text) => { if (level != LogLevel.Info) Console.WriteLine(text); };
        engine.Assets.Get<SceneTemplate>("scenes/Start").Instantiate(engine);
        for (var i = 0; i < 200; i++)
            engine.Step();
        template = engine.Assets.Get<ActorContainer>("TowerBlock");
        view = template.TryGetComponent(out ViewReferenceComponent? reference) ? reference.ViewReference : null!;
        pools = EntityManager.GetSingleSystem<PoolingSystem>()!;
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        engine.Quit();
        engine.Dispose();
        folder.Delete(recursive: true);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Count)]
    public void NewView()
    {
        for (var i = 0; i < Count; i++)
            views[i] = view.Instantiate(engine);
        foreach (var made in views)
            made.Destroy();
        engine.Step();
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public void PooledView()
    {
        for (var i = 0; i < Count; i++)
            views[i] = pools.GetViewFromPool(view).Result;
        foreach (var taken in views)
            pools.ReleaseView(taken);
        engine.Step();
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public void WholeActor()
    {
        for (var i = 0; i < Count; i++)
        {
            actors[i] = template.GetActorFromPool<Actor>().Result;
            actors[i].InitEntity();
        }
        foreach (var actor in actors)
            actor.ZeltDestroy();
        engine.Step();
    }
}
