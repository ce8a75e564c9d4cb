namespace SceneEngine;

/// <summary>
/// All content, read and checked. An asset's key is its address, the file's path below the content folder without ending
/// ("views/Satyr"); drawings and whatever else a kind says are also found by their name ("Satyr").
/// </summary>
public sealed class AssetCatalogue
{
    /// <summary>For an engine that needs no content.</summary>
    public static readonly AssetCatalogue Empty = new();

    private readonly Dictionary<string, AssetFile> files = [];
    private readonly List<(AssetKind Kind, Dictionary<string, AssetFile> Files)> named = [];
    private AssetFile[] inOrder = [];

    private AssetCatalogue() { }

    /// <summary>The names of layers, and which of them meet.</summary>
    public Settings Settings => Find<Settings>("settings") ?? Settings.None;

    /// <summary>Reads every file of the folder.</summary>
    /// <exception cref="ContentException">Lists every mistake in it.</exception>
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

    /// <summary>Null when there is none. Safe for keys that come from outside: they are compared, never turned into a path.</summary>
    public T? Find<T>(string key) where T : Asset => Seek(typeof(T), key)?.Asset as T;

    /// <summary>Every T, or those with the label, in the order of their addresses.</summary>
    public IReadOnlyList<T> All<T>(string? label = null) where T : Asset
    {
        var found = new List<T>();
        foreach (var file in inOrder)
            if (file.Asset is T asset && (label is null || file.Kind!.Label == label)) found.Add(asset);
        return found;
    }

    /// <summary>Where the file of that address lies, be it an asset or not; null when there is none.</summary>
    public string? PathOf(string address) => files.TryGetValue(address, out var file) ? file.Path : null;

    /// <summary>
    /// True while the catalogue is loaded and something was wrong in that file. A form that looks names up in it then has
    /// nothing to complain about.
    /// </summary>
    public bool HasMistakes(string address) => files.TryGetValue(address, out var file) && file.Mistakes.Count > 0;

    /// <summary>What a key means in a field of that type. The asset may be of another one, and null when its file has mistakes.</summary>
    internal AssetFile? Seek(Type type, string key)
    {
        bool hasAddress = files.TryGetValue(key, out var file) && file.Kind != null;
        if (hasAddress && file!.Kind!.Suits(type)) return file;
        foreach (var (kind, files) in named)
            if (kind.Suits(type) && files.TryGetValue(key, out var named)) return named;
        return hasAddress ? file : null;
    }

    internal string NameOfMissing(Type type, string key) => $"no {type.Name} is called \"{key}\"" + Spelling.Hint(key, KeysOf(type));

    internal void Enter(AssetFile[] files)
    {
        inOrder = files;
        foreach (var file in files)
        {
            if (!this.files.TryAdd(file.Address, file)) file.Fail($"{Path.GetFileName(this.files[file.Address].Path)} has the same address");
            if (file.Kind is not { IsNamed: true } kind) continue;
            var named = this.named.Find(entry => entry.Kind == kind).Files;
            if (named is null) this.named.Add((kind, named = []));
            if (!named.TryAdd(file.Name, file)) file.Fail($"{named[file.Name].Address} has the same name");
        }
    }

    private IEnumerable<string> KeysOf(Type type)
    {
        foreach (var file in inOrder)
        {
            if (file.Kind?.Suits(type) != true) continue;
            if (file.Kind.IsNamed) yield return file.Name;
            yield return file.Address;
        }
    }
}
