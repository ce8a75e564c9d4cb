namespace SceneEngine;

/// <summary>Drawings and objects that take the place of others for a while, as when each land has its own make of the same things.</summary>
/// <remarks>
/// The dress "North" has all that lies in folders whose names end with "-north": there "sprites/arms-north/SawNorth" takes the place of
/// "sprites/Saw", whose parts, pivots and box it has to have, and "views/arms-north/DiscNorth" that of "views/Disc". What has no other stays.
/// </remarks>
public sealed class Wardrobe(AssetCatalogue assets)
{
    private readonly Dictionary<Asset, Asset> worn = [];

    /// <summary>Null shows everything as it is.</summary>
    public string? Dress
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            worn.Clear();
            AnyDrawing = null;
            if (value is null)
                return;

            foreach (var (plain, other) in Pairs(value))
            {
                worn.Add(plain, other);
                AnyDrawing ??= other as Sprite;
            }
        }
    }

    /// <summary>One of the dress's drawings, which all lie in one folder; null when there are none.</summary>
    public Sprite? AnyDrawing { get; private set; }

    /// <summary>What takes the asset's place now; mostly itself.</summary>
    public T Worn<T>(T asset) where T : Asset => worn.Count > 0 && worn.TryGetValue(asset, out var other) ? (T)other : asset;

    /// <summary>All that belongs to a dress, each behind what it takes the place of.</summary>
    public IEnumerable<(Asset Plain, Asset Other)> Pairs(string dress)
    {
        foreach (var other in assets.All<Asset>())
        {
            var parts = other.Address.Split('/');
            if (parts.Length > 2 && parts[^2].EndsWith($"-{dress}", StringComparison.OrdinalIgnoreCase))
                yield return (assets.Get<Asset>($"{string.Join('/', parts[..^2])}/{other.Name[..^dress.Length]}"), other);
        }
    }
}
