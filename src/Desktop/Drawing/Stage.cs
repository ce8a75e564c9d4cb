using System.Diagnostics;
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

    private readonly GameEngine engine;
    private readonly GraphicsDevice device;
    private readonly Typeface typeface;
    private readonly Painter painter;
    private Album album;
    private Task<Sheet>? next;
    private float albumFor, lastScale;
    private long lastChange;

    /// <param name="sheet">The shared drawings, made for a window of the device's size.</param>
    public Stage(GameEngine engine, GraphicsDevice device, Sheet sheet)
    {
        (this.engine, this.device) = (engine, device);
        typeface = new Typeface(engine.Assets, engine.Log);
        painter = new Painter(device, typeface);
        album = new Album(engine, device, typeface, sheet);
        albumFor = lastScale = sheet.Scale;
    }

    /// <inheritdoc cref="Album.LookAhead"/>
    public void LookAhead() => album.LookAhead();

    public void Paint()
    {
        var view = new Letterbox(device.Viewport.Width, device.Viewport.Height);
        Fit(view.Scale);
        Paint(view);
    }

    /// <summary>Paints the scene once more as a window of that size shows it, and writes it to a PNG file.</summary>
    public void Save(string file, int width, int height)
    {
        using var target = new RenderTarget2D(device, width, height);
        device.SetRenderTarget(target);
        // With fresh letters equal scenes give equal files: a letter's place in the album can change a colour by its last bit.
        album.ForgetExtras();
        var view = new Letterbox(target.Width, target.Height);
        Paint(view);
        Paint(view); // enlarged drawings are sharp from the second picture on
        device.SetRenderTarget(null);

        var pixels = new byte[target.Width * target.Height * 4];
        target.GetData(pixels);
        var format = new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(format, pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    /// <inheritdoc cref="Album.Dispose"/>
    public void Dispose()
    {
        if (next is not null)
            Task.WaitAny(next);
        album.Dispose();
        painter.Dispose();
    }

    private void Paint(in Letterbox view)
    {
        device.Clear(Bars);
        painter.Begin(album, view);
        engine.Painting.Paint(painter, engine.Camera);
        engine.Canvases.Paint(painter);
        engine.Painting.PaintAboveCanvases(painter, engine.Camera);
        painter.End();
    }

    /// <summary>Makes a new album when the window has kept another size for a moment. Until that is ready the old one serves.</summary>
    private void Fit(float scale)
    {
        if (scale != lastScale)
            (lastScale, lastChange) = (scale, Stopwatch.GetTimestamp());
        if (next is { IsCompleted: true })
        {
            if (next.IsCompletedSuccessfully)
            {
                album.Dispose();
                album = new Album(engine, device, typeface, next.Result);
            }
            else
                engine.Log.Error("drawings for the new window size", next.Exception!.GetBaseException());
            next = null;
        }

        if (next is not null || scale == albumFor || Stopwatch.GetElapsedTime(lastChange) < Settled)
            return;

        albumFor = scale;
        next = Task.Run(() => Album.DrawShared(engine.Assets, albumFor)); // not the parameter: capturing it would make garbage in every picture
    }
}
