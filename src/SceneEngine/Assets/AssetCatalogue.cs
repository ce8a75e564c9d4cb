namespace SceneEngine;

/// <summary>
/// All content, read and checked. An asset's key is its address, the file's path below the content folder without
/// extension ("views/Satyr"). Drawings and other named kinds of assets are also found by the file's name alone ("Satyr").
/// </summary>
public sealed class AssetCatalogue
{
    /// <summary>For an engine that needs no content.</summary>
    public static readonly AssetCatalogue Empty = new();

    private readonly Dictionary<string, AssetFile> files = [];
    private readonly List<(AssetKind Kind, Dictionary<string, AssetFile> Files)> named = [];
    private AssetFile[] inOrder = [];

    private AssetCatalogue() { }

    /// <summary>The names of layers, and which physics layers touch each other.</summary>
    public Settings Settings => Find<Settings>("settings") ?? Settings.None;

    /// <summary>Reads every file of the folder.</summary>
    /// <exception cref="ContentException">Lists every mistake that was found.</exception>
    public static AssetCatalogue Load(string folder, ContentRules? rules = null) => Load([folder], rules);

    /// <summary>Reads several folders as if their files lay in one.</summary>
    /// <inheritdoc cref="Load(string, ContentRules?)"/>
    public static AssetCatalogue Load(string[] folders, ContentRules? rules = null)
    {
        var made = new AssetCatalogue();
        new AssetLoader(made, rules ?? new ContentRules()).Load(folders);
        return made;
    }

    public T Get<T>(string key) where T : Asset => Find<T>(key) ?? throw new KeyNotFoundException(NameOfMissing(typeof(T), key));

    /// <summary>
    /// The asset with that key; null when there is none. Safe for keys from outside the game: a key is compared with the known
    /// ones, never turned into a path.
    /// </summary>
    public T? Find<T>(string key) where T : Asset => Seek(typeof(T), key)?.Asset as T;

    /// <summary>All assets of type T, or only those from folders with that label, in the order of their addresses.</summary>
    public IReadOnlyList<T> All<T>(string? label = null) where T : Asset
    {
        var found = new List<T>();
        foreach (var file in inOrder)
            if (file.Asset is T asset && (label is null || file.Kind!.Label == label))
                found.Add(asset);
        return found;
    }

    /// <summary>The path of the file with that address, whether or not it is an asset; null when there is none.</summary>
    public string? PathOf(string address) => files.TryGetValue(address, out var file) ? file.Path : null;

    /// <summary>
    /// True when that file has mistakes and the catalogue is still loading. Names that are looked up in the
    /// file may then be missing for that reason alone, which is no mistake of the document that uses them.
    /// </summary>
    public bool HasMistakes(string address) => files.TryGetValue(address, out var file) && file.Mistakes.Count > 0;

    /// <summary>
    /// The file that a key refers to in a field of that type. Its asset may be of another type, and is null when mistakes in the file kept
    /// it from being created.
    /// </summary>
    internal AssetFile? Seek(Type type, string key)
    {
        var hasAddress = files.TryGetValue(key, out var file) && file.Kind is not null;
        if (hasAddress && file!.Kind!.Suits(type))
            return file;

        foreach (var (kind, files) in named)
            if (kind.Suits(type) && files.TryGetValue(key, out var named))
                return named;

        return hasAddress ? file : null;
    }

    internal string NameOfMissing(Type type, string key) => $"no {type.Name} is called \"{key}\"" + Spelling.Hint(key, KeysOf(type));

    internal void Enter(AssetFile[] files)
    {
        inOrder = files;
        foreach (var file in files)
        {
            if (!this.files.TryAdd(file.Address, file))
                file.Fail($"{Path.GetFileName(this.files[file.Address].Path)} has the same address");
            if (file.Kind is not { IsNamed: true } kind)
                continue;

            var named = this.named.Find(entry => entry.Kind == kind).Files;
            if (named is null)
                this.named.Add((kind, named = []));
            if (!named.TryAdd(file.Name, file))
                file.Fail($"{named[file.Name].Address} has the same name");
        }
    }

    private IEnumerable<string> KeysOf(Type type)
    {
        foreach (var file in inOrder)
        {
            if (file.Kind?.Suits(type) != true)
                continue;

            if (file.Kind.IsNamed)
                yield return file.Name;
            yield return file.Address;
        }
    }
}
