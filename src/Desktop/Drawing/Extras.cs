using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Desktop;

/// <summary>The free rows of a sheet, for letters and enlarged drawings made while the game runs.</summary>
internal sealed class Extras : IDisposable
{
    private readonly int rows;
    private readonly uint[] pixels;
    private PinnedGCHandle<uint[]> pin;
    private readonly SKBitmap bitmap = new();
    private int x, y, rowHeight, newFrom, newTo;

    public Extras(Sheet sheet)
    {
        (Sheet, rows) = (sheet, sheet.Height - sheet.ExtrasTop);
        pixels = new uint[sheet.Width * rows];
        pin = new PinnedGCHandle<uint[]>(pixels);
        var size = new SKImageInfo(sheet.Width, rows, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.InstallPixels(size, Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0));
        Canvas = new SKCanvas(bitmap);
        newTo = rows;
    }

    public Sheet Sheet { get; }

    /// <summary>Draws into the free rows.</summary>
    public SKCanvas Canvas { get; }

    /// <summary>Reserves an empty rectangle for the caller to draw in.</summary>
    /// <param name="at">Counts from the first free row.</param>
    /// <returns>False when the room is used up.</returns>
    public bool TryTake(int width, int height, out SKPointI at)
    {
        if (x + width > Sheet.Width)
            (x, y, rowHeight) = (0, y + rowHeight, 0);
        at = new SKPointI(x, y);
        if (width > Sheet.Width || y + height > rows)
            return false;

        (newFrom, newTo) = (Math.Min(newFrom, y), Math.Max(newTo, y + height));
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return true;
    }

    /// <returns>As with <see cref="TryTake"/>.</returns>
    public bool TryAdd(Cutout cutout, out Piece piece)
    {
        piece = default;
        if (!TryTake(cutout.Area.Width + 2, cutout.Area.Height + 2, out var at))
            return false;

        (cutout.X, cutout.Y) = (at.X + 1, at.Y + 1);
        cutout.CopyTo(pixels, Sheet.Width);
        cutout.Y += Sheet.ExtrasTop;
        piece = cutout.ToPiece(Sheet.Width, Sheet.Height);
        return true;
    }

    /// <summary>Erases all rows, which are then filled from the top again.</summary>
    public void Clear()
    {
        Array.Clear(pixels);
        (x, y, rowHeight, newFrom, newTo) = (0, 0, 0, 0, rows);
    }

    /// <summary>Copies to the texture what is new since the last call.</summary>
    public void Upload(Texture2D texture)
    {
        if (newFrom >= newTo)
            return;

        int width = Sheet.Width, rows = newTo - newFrom;
        texture.SetData(0, new Rectangle(0, Sheet.ExtrasTop + newFrom, width, rows), pixels, newFrom * width, rows * width);
        (newFrom, newTo) = (this.rows, 0);
    }

    public void Dispose()
    {
        Canvas.Dispose();
        bitmap.Dispose();
        pin.Dispose();
    }
}
