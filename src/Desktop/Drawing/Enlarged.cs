using SceneEngine;

namespace Desktop;

/// <summary>Drawings that are shown larger than they were drawn, made once more in the size in which they are seen.</summary>
internal sealed class Enlarged(Extras extras)
{
    /// <summary>A drawing stretched further than this fills an area with plain colour and needs no sharp copy.</summary>
    private const float Most = 4;

    private const int Steps = 64; // sizes between the drawing's own and twice as large

    private readonly Dictionary<(Sprite, int Size), Entry> entries = [];
    private int picture;

    /// <summary>
    /// False when no sharper copy is needed or there is no room for it, and for a size that the last picture did not show: a drawing that
    /// grows or shrinks would need a copy of each size.
    /// </summary>
    /// <param name="growth">How much larger than drawn it is seen.</param>
    public bool TryGet(Sprite sprite, int part, float growth, out Piece piece)
    {
        piece = default;
        if (growth is < 1 + 1f / Steps or > Most)
            return false;

        var size = (int)MathF.Round(growth * Steps);
        if (!entries.TryGetValue((sprite, size), out var entry))
            entries.Add((sprite, size), entry = new Entry());
        if (entry.Pieces is null && entry.LastAsked == picture - 1)
            entry.Pieces = Draw(sprite, (float)size / Steps);
        entry.LastAsked = picture;
        if (entry.Pieces is not { Length: > 0 } pieces)
            return false;

        piece = pieces[part];
        return true;
    }

    /// <summary>To be called before each picture.</summary>
    public void Turn() => picture++;

    /// <summary>To be called when <see cref="Extras"/> was cleared.</summary>
    public void Clear() => entries.Clear();

    /// <returns>The drawing's parts; empty when no room is left.</returns>
    private Piece[] Draw(Sprite sprite, float growth)
    {
        var cutouts = Cutout.Draw(new SvgDrawing(sprite.File), sprite, extras.Sheet.Scale * growth);
        var pieces = new Piece[cutouts.Length];
        for (var i = 0; i < pieces.Length; i++)
        {
            using var cutout = cutouts[i];
            if (!extras.TryAdd(cutout, out pieces[i]))
                return [];
        }

        return pieces;
    }

    private sealed class Entry
    {
        public int LastAsked = -1;
        public Piece[]? Pieces;
    }
}
