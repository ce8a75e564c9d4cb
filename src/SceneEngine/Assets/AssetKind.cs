namespace SceneEngine;

/// <summary>The kind of asset that all files of one folder, or a single file, describe.</summary>
/// <param name="place">The folder with a slash at its end, or the path of the file.</param>
internal sealed class AssetKind(string place, string ending, Type type)
{
    public string Place => place;
    public string Ending => ending;
    public Type Type => type;
    public bool IsSingleFile => !place.EndsWith('/');

    /// <summary>Whether the assets are also found by the file's name alone.</summary>
    public bool IsNamed { get; init; }

    public string? Label { get; init; }

    /// <summary>Reads files that are not JSON documents.</summary>
    public Func<AssetFile, Asset?>? Make { get; init; }

    /// <summary>Picks the asset's class by the content of the document; null leaves it to the document's "type".</summary>
    public Func<DocumentValue, Type?>? Choose { get; init; }

    public bool Holds(string path) => IsSingleFile
        ? path == place
        : path.StartsWith(place, StringComparison.Ordinal) && path.EndsWith(ending, StringComparison.Ordinal);

    /// <summary>Whether a field of this type could hold an asset of this kind.</summary>
    public bool Suits(Type wanted) => wanted.IsAssignableFrom(type) || type.IsAssignableFrom(wanted);
}
