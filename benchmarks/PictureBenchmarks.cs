using BenchmarkDotNet.Attributes;
using Desktop;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SceneEngine;

namespace Benchmarks;

/// <summary>The Greek road in a window of 540 x 960. A device without a GPU spends its time on filling it.</summary>
public class Picture
{
    private const int Width = 540, Height = 960;

    private readonly Color[] pixels = new Color[Width * Height];
    private GameEngine engine = null!;
    private Stage stage = null!;
    private SpriteBatch batch = null!;
    private Texture2D texture = null!;
    private RenderTarget2D picture = null!;

    [GlobalSetup]
    public void Setup() => Device.Do(device =>
    {
        engine = new GameEngine(1, null, Content.Load());
        engine.Scene.Create("camera").Add<Camera>();
        engine.Assets.Get<ObjectTemplate>("views/LocationGreece").Instantiate(engine);
        engine.Step();
        stage = new Stage(engine, device, Album.DrawShared(engine.Assets, new Letterbox(Width, Height).Scale));
        batch = new SpriteBatch(device);
        texture = new Texture2D(device, Width, Height);
        picture = new RenderTarget2D(device, Width, Height);
    });

    /// <summary>One texture over the whole window.</summary>
    [Benchmark(Baseline = true)]
    public void OneTextureAlone() => Draw(_ =>
    {
        batch.Begin();
        batch.Draw(texture, Vector2.Zero, Color.White);
        batch.End();
    });

    [Benchmark]
    public void Paint() => Draw(_ => stage.Paint());

    /// <summary>A device draws later than it is told to; reading the picture waits for it.</summary>
    private void Draw(Action<GraphicsDevice> paint) => Device.Do(device =>
    {
        device.SetRenderTarget(picture);
        paint(device);
        device.SetRenderTarget(null);
        picture.GetData(pixels);
    });
}
