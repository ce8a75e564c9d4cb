using System.Numerics;
using BenchmarkDotNet.Attributes;
using Desktop;
using SceneEngine;

namespace Benchmarks;

/// <summary>The widgets of a thick battle: 150 health bars that follow their owners, and as many numbers above them.</summary>
public class Widgets
{
    private const int Count = 150, PiecesOfBar = 18;

    private readonly Matrix3x2[] places = new Matrix3x2[Count * PiecesOfBar];
    private readonly SceneObject[] bars = new SceneObject[Count];
    private readonly Label[] labels = new Label[Count];
    private readonly Onlooker onlooker = new();
    private GameEngine engine = null!;
    private int frame;

    [GlobalSetup]
    public void Setup()
    {
        engine = new GameEngine(1, null, Content.Load());
        var canvas = engine.Scene.Create("Canvas");
        canvas.Add<Canvas>();
        for (var i = 0; i < Count; i++)
        {
            var bar = bars[i] = engine.Scene.Create("Bar", canvas);
            bar.Add(new CanvasRect { Size = new Vector2(120, 18) });
            bar.Add<CanvasGroup>();
            bar.Add(new Image { Sprite = engine.Assets.Get<Sprite>("BarBack") });
            var fill = engine.Scene.Create("Fill", bar);
            fill.Add(new CanvasRect { Size = new Vector2(120, 18) });
            fill.Add(new Image { Sprite = engine.Assets.Get<Sprite>("BarFill"), Fill = 0.9f });
            labels[i] = engine.Scene.Create("Number", bar).Add<Label>();
        }
        engine.Step();
    }

    [GlobalCleanup]
    public void Cleanup() => engine.Dispose();

    /// <summary>What the places of the pieces alone would cost: a stretched bar has nine.</summary>
    [Benchmark(Baseline = true)]
    public void PlacesAlone()
    {
        var place = Matrix3x2.CreateScale(2);
        for (var i = 0; i < places.Length; i++)
            places[i] = new Matrix3x2(1, 0, 0, 1, i, 1) * place;
    }

    [Benchmark]
    public void MoveAndPaint()
    {
        frame++;
        for (var i = 0; i < Count; i++)
        {
            bars[i].Position = new Vector3(i * 7, frame % 1000, 0);
            labels[i].Write($"{i + 1000}");
        }
        engine.Canvases.Paint(onlooker);
    }

    /// <summary>No widget lies at this point, so all of them are tested.</summary>
    [Benchmark]
    public SceneObject? FindUnderFinger() => engine.Canvases.At(new Vector2(540, 1900));
}
