using DevTools;
using SceneEngine;
using ZeltFramework.Engine;

namespace Game.Tests.Content;

/// <summary>
/// A temporary content folder, read by the game's rules. Its documents can also name types of the tests and of the developers' tools.
/// </summary>
public sealed class GameFolder : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("game-");

    public string this[string path]
    {
        get => File.ReadAllText(Path.Combine(folder.FullName, "assets", path));
        set
        {
            var file = Path.Combine(folder.FullName, "assets", path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, value);
        }
    }

    public AssetCatalogue Load()
    {
        var rules = GameContent.Rules();
        rules.AddTypes(typeof(GameFolder).Assembly);
        rules.AddTypes(typeof(TestMove).Assembly);
        return AssetCatalogue.Load(Path.Combine(folder.FullName, "assets"), rules);
    }

    /// <summary>Writes the document as "entities/A.json" and returns the template that it describes.</summary>
    public ActorContainer Template(string document)
    {
        this["entities/A.json"] = document;
        return Load().Get<ActorContainer>("A");
    }

    public void Dispose() => folder.Delete(recursive: true);
}
