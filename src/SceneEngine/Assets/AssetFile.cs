using System.Text.Json;

namespace SceneEngine;

/// <summary>A file of the content folder and its asset; while it is being read, also its document and the mistakes found in it.</summary>
public sealed class AssetFile
{
    private readonly string shownPath;

    internal AssetFile(AssetCatalogue assets, ContentRules rules, string root, string path)
    {
        Assets = assets;
        Rules = rules;
        Path = path;
        var below = System.IO.Path.GetRelativePath(root, path).Replace('\\', '/');
        shownPath = $"{System.IO.Path.GetFileName(root)}/{below}";
        Address = below[..^System.IO.Path.GetExtension(below).Length];
        Name = System.IO.Path.GetFileName(Address);
        Kind = rules.KindOf(below);
    }

    public AssetCatalogue Assets { get; }
    public string Path { get; }

    /// <summary>The path below the content folder without extension.</summary>
    public string Address { get; }

    public string Name { get; }

    /// <summary>The file's index among all files of its kind, which are sorted by their addresses.</summary>
    public int Index { get; internal set; }

    internal ContentRules Rules { get; }
    internal AssetKind? Kind { get; }
    internal Asset? Asset { get; set; }
    internal DocumentValue? Document { get; set; }
    internal List<ContentMistake> Mistakes { get; } = [];

    /// <summary>Assets that are written inside this file's document instead of in files of their own.</summary>
    internal List<Asset> Inner { get; } = [];

    internal List<(Asset Asset, DocumentValue Place)> Needs { get; } = [];

    internal List<Action> Checks { get; } = [];

    /// <summary>References to scene objects by name; null unless the document is a template of scene objects.</summary>
    internal List<TreeReference>? TreeReferences { get; set; }

    /// <param name="place">Where in the file, like "children[2].sprite" or "line 3".</param>
    public void Fail(string message, string place = "") => Mistakes.Add(new ContentMistake(shownPath, place, message));

    internal void Make()
    {
        if (Kind!.Make is not null)
        {
            Asset = Kind.Make(this);
        }
        else if (Parse() is { } json)
        {
            Document = new DocumentValue(this, json);
            var type = Kind.Choose?.Invoke(Document) ?? Document.ChosenType(Kind.Type);
            if (type is not null)
                Asset = (Asset)StoredType.Of(type).Create();
        }

        if (Asset is null)
            return;

        Asset.Name = Name;
        Asset.Address = Address;
        if (Document is not null)
            Asset.Outline(Document);
    }

    /// <summary>Releases what was only needed for reading.</summary>
    internal void Forget()
    {
        Document = null;
        TreeReferences = null;
        Needs.Clear();
        Checks.Clear();
        Inner.Clear();
    }

    private JsonElement? Parse()
    {
        ReadOnlySpan<byte> text = File.ReadAllBytes(Path);
        if (text.StartsWith("\uFEFF"u8))
            text = text[3..];
        var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        try
        {
            return JsonElement.Parse(text, options);
        }
        catch (JsonException e)
        {
            var end = e.Message.IndexOf(" LineNumber:", StringComparison.Ordinal);
            Fail(end < 0 ? e.Message : e.Message[..end], $"line {e.LineNumber + 1}, column {e.BytePositionInLine + 1}");
            return null;
        }
    }
}
