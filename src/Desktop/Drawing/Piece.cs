using SceneEngine;

namespace Desktop;

/// <summary>
/// A rectangle of a sheet (Left to Bottom, from 0 to 1) and the place that it takes in its drawing (X to Height, y down).
/// </summary>
/// <param name="IsOpaque">Whether all its pixels are fully opaque.</param>
internal readonly record struct Piece(
    float X, float Y, float Width, float Height, float Left, float Top, float Right, float Bottom, bool IsOpaque = false)
{
    /// <summary>The part of the piece that lies in an area of its drawing; empty when none does.</summary>
    public Piece Inside(in Area area)
    {
        float x = Math.Max(X, area.Min.X), y = Math.Max(Y, area.Min.Y);
        float width = Math.Min(X + Width, area.Max.X) - x, height = Math.Min(Y + Height, area.Max.Y) - y;
        if (width <= 0 || height <= 0)
            return default;

        float u = (Right - Left) / Width, v = (Bottom - Top) / Height;
        float left = Left + (x - X) * u, top = Top + (y - Y) * v;
        return new Piece(x, y, width, height, left, top, left + width * u, top + height * v, IsOpaque);
    }
}
