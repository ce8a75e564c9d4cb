using BenchmarkDotNet.Attributes;
using Desktop;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Benchmarks;

/// <summary>The same view for one user after another: made anew for each, or taken from its pool and given back.</summary>
public class ViewLife
{
    private const int Views = 100;

    private readonly SceneObject[] views = new SceneObject[Views];
    private GameEngine engine = null!;
    private ObjectTemplate template = null!;
    private PoolingSystem pools = null!;

    /// <summary>A figure with its skeleton and the places where something appears; a number that flies up.</summary>
    [Params("views/Hero", "ui/DamageNumber")]
    public string View { get; set; } = "";

    [GlobalSetup]
    public void Setup()
    {
        engine = new GameEngine(1, null, Content.Load());
        engine.Log.Written += (_, text) => Console.WriteLine(text);
        template = engine.Assets.Get<ObjectTemplate>(View);
        var controller = engine.Scene.Create("Controller");
        controller.Add(new GameController());
        controller.Add(new LateStartProvider());
        engine.Step();
        pools = EntityManager.GetSingleSystem<PoolingSystem>()!;
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        engine.Quit();
        engine.Dispose();
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Views)]
    public void MakeAndDestroy()
    {
        for (int i = 0; i < Views; i++) views[i] = template.Instantiate(engine);
        foreach (var view in views) view.Destroy();
        engine.Step();
    }

    [Benchmark(OperationsPerInvoke = Views)]
    public void TakeAndGiveBack()
    {
        for (int i = 0; i < Views; i++) views[i] = pools.GetViewFromPool(template).Result;
        foreach (var view in views) pools.ReleaseView(view);
        engine.Step();
    }
}
