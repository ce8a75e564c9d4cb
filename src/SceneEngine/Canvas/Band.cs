namespace SceneEngine;

/// <summary>A stretch of a drawing along one axis that is enlarged evenly: a border or what lies between two.</summary>
/// <param name="From">Where it begins in the drawing.</param>
/// <param name="Shift">A place of the drawing times the scale, plus this, is the place where it is shown.</param>
internal readonly record struct Band(float From, float To, float Scale, float Shift)
{
    /// <summary>Lays a drawing over a length. Its borders get the scale given, and what lies between them fills the rest.</summary>
    /// <returns>How many bands there are; ink that reaches beyond the drawing's box belongs to the outer ones.</returns>
    public static int Lay(Span<Band> bands, float start, float length, float before, float behind, float scale, float over)
    {
        if (before + behind == 0)
        {
            bands[0] = new Band(float.NegativeInfinity, float.PositiveInfinity, over / length, -start * over / length);
            return 1;
        }
        float left = start + before, end = start + length, right = end - behind;
        float middle = Math.Max(0, over - (before + behind) * scale) / (right - left);
        bands[0] = new Band(float.NegativeInfinity, left, scale, -start * scale);
        bands[1] = new Band(left, right, middle, before * scale - left * middle);
        bands[2] = new Band(right, float.PositiveInfinity, scale, over - end * scale);
        return 3;
    }

    /// <summary>What of the band is shown between two places.</summary>
    public Band Between(float min, float max) => Scale <= 0 ? default
        : this with { From = Math.Max(From, (min - Shift) / Scale), To = Math.Min(To, (max - Shift) / Scale) };

    public bool IsEmpty => From >= To;
}
