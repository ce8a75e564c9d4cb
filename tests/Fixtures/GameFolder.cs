using DevTools;
using SceneEngine;
using ZeltFramework.Engine;

namespace Game.Tests.Content;

/// <summary>A content folder of a test's own, in which documents mean what they mean in the game. The types of tests and of developers' tools can be named too.</summary>
public sealed class GameFolder : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("game-");

    public string this[string path]
    {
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

    /// <summary>The template that "entities/A.json" describes then.</summary>
    public ActorContainer Template(string document)
    {
        this["entities/A.json"] = document;
        return Load().Get<ActorContainer>("A");
    }

    public void Dispose() => folder.Delete(recursive: true);
}
