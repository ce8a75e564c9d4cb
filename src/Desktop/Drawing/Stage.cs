using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SceneEngine;
using SkiaSharp;
using Color = Microsoft.Xna.Framework.Color;

namespace Desktop;

/// <summary>Shows the engine's scene on the device, with drawings and letters made for the window's size.</summary>
internal sealed class Stage : IDisposable
{
    private static readonly Color Bars = new(Colour.Ink.R, Colour.Ink.G, Colour.Ink.B);
    private static readonly TimeSpan Settled = TimeSpan.FromSeconds(0.25);

    private readonly Engine _engine;
    private readonly GraphicsDevice _device;
    private readonly Typeface _typeface;
    private readonly Painter _painter;
    private Atlas _atlas;
    private Task<Sheet>? _next;
    private float _atlasFor, _lastScale;
    private long _lastChange;

    /// <param name="sheet">Made for a window of the device's size.</param>
    public Stage(Engine engine, GraphicsDevice device, Sheet sheet)
    {
        (_engine, _device) = (engine, device);
        _typeface = new Typeface(engine.Assets, engine.Log);
        _painter = new Painter(device, _typeface);
        _atlas = new Atlas(device, sheet, _typeface);
        _atlasFor = _lastScale = sheet.Scale;
    }

    public void Paint()
    {
        var view = new Letterbox(_device.Viewport.Width, _device.Viewport.Height);
        Fit(view.Scale);
        Paint(view);
    }

    /// <summary>Paints the scene once more as a window of that size shows it, and writes it to a PNG file.</summary>
    public void Save(string file, int width, int height)
    {
        using var target = new RenderTarget2D(_device, width, height);
        _device.SetRenderTarget(target);
        // Letters lie in the atlas in the order in which they were first needed, and that can change a colour by its last bit.
        _atlas.Letters.Clear();
        Paint(new Letterbox(target.Width, target.Height));
        _device.SetRenderTarget(null);

        var pixels = new byte[target.Width * target.Height * 4];
        target.GetData(pixels);
        var format = new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(format, pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    public void Dispose()
    {
        _atlas.Dispose();
        _painter.Dispose();
    }

    private void Paint(in Letterbox view)
    {
        _device.Clear(Bars);
        _painter.Begin(_atlas, view);
        _engine.Painting.Paint(_painter, _engine.Camera);
        _engine.Canvases.Paint(_painter);
        _painter.End();
    }

    /// <summary>Once the window has kept another size for a moment, an atlas is made for it. Until then the old one serves.</summary>
    private void Fit(float scale)
    {
        if (scale != _lastScale) (_lastScale, _lastChange) = (scale, Stopwatch.GetTimestamp());
        if (_next is { IsCompleted: true })
        {
            if (_next.IsCompletedSuccessfully)
            {
                _atlas.Dispose();
                _atlas = new Atlas(_device, _next.Result, _typeface);
            }
            else _engine.Log.Error("drawings for the new window size", _next.Exception!.GetBaseException());
            _next = null;
        }
        if (_next != null || scale == _atlasFor || Stopwatch.GetElapsedTime(_lastChange) < Settled) return;
        _atlasFor = scale;
        _next = Task.Run(() => Sheet.Draw(_engine.Assets.All<Sprite>(), scale));
    }
}
