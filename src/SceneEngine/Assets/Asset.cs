namespace SceneEngine;

/// <summary>An object that a content file describes. There is only one for each file, shared by everything that refers to it.</summary>
public abstract class Asset
{
    /// <summary>The file's name without folder and extension.</summary>
    public string Name { get; set; } = "";

    /// <summary>The file's path below the content folder without extension; empty when the asset has no file of its own.</summary>
    public string Address { get; internal set; } = "";

    /// <summary>Creates the assets inside this one that other documents can refer to by name. Called before any document is read.</summary>
    protected internal virtual void Outline(DocumentValue document) { }

    /// <summary>
    /// Reads the document into this asset. Assets that the document refers to exist already but may
    /// still be empty, and other documents are read at the same time on other threads.
    /// </summary>
    protected internal virtual void Read(DocumentValue document) => document.Fill(this);

    /// <summary>
    /// Called once, on the thread that loads the catalogue, when the fields of all assets are filled. For a single document such as
    /// settings.json that is earlier: before the folders are read. Assets that this one <see cref="DocumentValue.Needs">needs</see> had
    /// their call before.
    /// </summary>
    /// <param name="file">Report mistakes here that can only be found now.</param>
    protected internal virtual void Filled(AssetFile file) { }

    /// <summary>
    /// Called when the game has loaded the asset. The program then prepares in the background what it needs to show it, such as pixels.
    /// </summary>
    public virtual void Load(GameEngine engine) { }

    /// <summary>Called when the game has released the asset. The program frees its pixels or samples once it is neither seen nor heard.</summary>
    public virtual void Release(GameEngine engine) { }

    public override string ToString() => Address.Length > 0 ? Address : Name;
}
