namespace SceneEngine;

/// <summary>What the files of one folder are, or what a single file is.</summary>
/// <param name="place">The folder with a slash at its end, or the path of the file.</param>
internal sealed class AssetKind(string place, string ending, Type type)
{
    public string Place => place;
    public string Ending => ending;
    public Type Type => type;
    public bool IsSingleFile => !place.EndsWith('/');

    /// <summary>Its assets are found by their name alone, too.</summary>
    public bool IsNamed { get; init; }

    public string? Label { get; init; }

    /// <summary>Reads files that are no JSON documents.</summary>
    public Func<AssetFile, Asset?>? Make { get; init; }

    /// <summary>Tells the class from the document where the document does not name it.</summary>
    public Func<DocumentValue, Type?>? Choose { get; init; }

    public bool Holds(string path) => IsSingleFile
        ? path == place
        : path.StartsWith(place, StringComparison.Ordinal) && path.EndsWith(ending, StringComparison.Ordinal);

    /// <summary>Whether a field of this type could hold an asset of this kind.</summary>
    public bool Suits(Type wanted) => wanted.IsAssignableFrom(type) || type.IsAssignableFrom(wanted);
}
