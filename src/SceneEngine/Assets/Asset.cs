namespace SceneEngine;

/// <summary>Something that a content file describes. There is one live object for each file, and everybody shares it.</summary>
public abstract class Asset
{
    /// <summary>The file's name without folder and ending.</summary>
    public string Name { get; set; } = "";

    /// <summary>The file's path below the content folder without ending; empty when the asset has no file of its own.</summary>
    public string Address { get; internal set; } = "";

    /// <summary>Makes what other documents can name inside this one. Comes before any document is read.</summary>
    protected internal virtual void Outline(DocumentValue document) { }

    /// <summary>
    /// Takes over what the document says. Assets named in it exist already but may still be empty, and other documents
    /// are read at the same time on other threads.
    /// </summary>
    protected internal virtual void Read(DocumentValue document) => document.Fill(this);

    /// <summary>
    /// Comes once, on the main thread, when the fields of all assets are filled. Assets that this one
    /// <see cref="DocumentValue.Needs">needs</see> had their call before.
    /// </summary>
    /// <param name="file">Takes the mistakes that show only now.</param>
    protected internal virtual void Filled(AssetFile file) { }

    public override string ToString() => Address.Length > 0 ? Address : Name;
}
