using BenchmarkDotNet.Attributes;
using Desktop;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SceneEngine;

namespace Benchmarks;

/// <summary>Pictures in a window of 540 x 960. A device without a GPU spends its time on filling it.</summary>
public class Picture
{
    private const int Width = 540, Height = 960;

    private readonly Color[] pixels = new Color[Width * Height];
    private Stage stage = null!;
    private BattleField? battle;
    private SpriteBatch batch = null!;
    private Texture2D texture = null!;
    private RenderTarget2D picture = null!;

    [GlobalSetup]
    public void Setup()
    {
        var engine = new GameEngine(1, null, Content.Load());
        engine.Scene.Create("camera").Add<Camera>();
        engine.Assets.Get<ObjectTemplate>("views/LocationGreece").Instantiate(engine);
        engine.Step();
        Show(engine);
    }

    [GlobalSetup(Targets = [nameof(PaintBattle), nameof(StepAndPaintBattle)])]
    public void SetupBattle()
    {
        battle = new BattleField(60);
        Show(battle.Engine);
    }

    [GlobalSetup(Target = nameof(PaintNorthernBattle))]
    public void SetupNorthernBattle()
    {
        battle = new BattleField(60, land: 1);
        Show(battle.Engine);
    }

    [GlobalCleanup]
    public void Cleanup() => battle?.Dispose();

    /// <summary>One texture over the whole window.</summary>
    [Benchmark(Baseline = true)]
    public void OneTextureAlone() => Draw(_ =>
    {
        batch.Begin();
        batch.Draw(texture, Vector2.Zero, Color.White);
        batch.End();
    });

    /// <summary>The Greek road.</summary>
    [Benchmark]
    public void Paint() => Draw(_ => stage.Paint());

    /// <summary>The same with 60 enemies in their heap, and all that is shown in a battle.</summary>
    [Benchmark]
    public void PaintBattle() => Draw(_ => stage.Paint());

    /// <summary>The same before snow and northern lights.</summary>
    [Benchmark]
    public void PaintNorthernBattle() => Draw(_ => stage.Paint());

    /// <summary>The Greek battle again, with its game frame.</summary>
    [Benchmark]
    public void StepAndPaintBattle()
    {
        battle!.Engine.Step();
        Draw(_ => stage.Paint());
    }

    private void Show(GameEngine engine) => Device.Do(device =>
    {
        stage = new Stage(engine, device, Album.DrawShared(engine.Assets, new Letterbox(Width, Height).Scale));
        batch = new SpriteBatch(device);
        texture = new Texture2D(device, Width, Height);
        picture = new RenderTarget2D(device, Width, Height);
    });

    /// <summary>A device draws later than it is told to; reading the picture waits for it.</summary>
    private void Draw(Action<GraphicsDevice> paint) => Device.Do(device =>
    {
        device.SetRenderTarget(picture);
        paint(device);
        device.SetRenderTarget(null);
        picture.GetData(pixels);
    });
}
