using BenchmarkDotNet.Attributes;
using Desktop;
using SceneEngine;

namespace Benchmarks;

/// <summary>How long the game stands still when drawings of a folder are first seen, in a window of 1080 x 1920.</summary>
public class PictureSheets
{
    private readonly AssetCatalogue assets = Content.Load();

    /// <summary>What is drawn while the window opens.</summary>
    [Benchmark(Baseline = true)]
    public object Shared() => Album.DrawShared(assets, 1);

    [Benchmark]
    public object Land() => Draw("greece");

    [Benchmark]
    public object Comic() => Draw("intro");

    [Benchmark]
    public object Map() => Draw("map");

    private Sheet Draw(string folder) => Sheet.Draw([.. assets.All<Sprite>().Where(sprite => sprite.Address.StartsWith($"sprites/{folder}/"))], 1);
}
