namespace SceneEngine;

/// <summary>For nine-slice scaling: a section of a drawing along one axis, either one of the borders or the middle between them.</summary>
/// <param name="From">Where the section begins in the drawing.</param>
/// <param name="Shift">The shown place is the place in the drawing times Scale plus Shift.</param>
internal readonly record struct Band(float From, float To, float Scale, float Shift)
{
    /// <summary>Divides a drawing into bands that fill a length. The borders get the given scale, the middle fills the rest.</summary>
    /// <param name="over">The length to fill.</param>
    /// <returns>The number of bands. The outer ones also include ink beyond the drawing's box.</returns>
    public static int Lay(Span<Band> bands, float start, float length, float before, float behind, float scale, float over)
    {
        if (before + behind == 0)
        {
            bands[0] = new Band(float.NegativeInfinity, float.PositiveInfinity, over / length, -start * over / length);
            return 1;
        }

        float left = start + before, end = start + length, right = end - behind;
        var middle = Math.Max(0, over - (before + behind) * scale) / (right - left);
        bands[0] = new Band(float.NegativeInfinity, left, scale, -start * scale);
        bands[1] = new Band(left, right, middle, before * scale - left * middle);
        bands[2] = new Band(right, float.PositiveInfinity, scale, over - end * scale);
        return 3;
    }

    /// <summary>The part of the band that is shown between two places.</summary>
    public Band Between(float min, float max) => Scale <= 0 ? default
        : this with { From = Math.Max(From, (min - Shift) / Scale), To = Math.Min(To, (max - Shift) / Scale) };

    public bool IsEmpty => From >= To;
}
