using System.Numerics;
using System.Runtime.CompilerServices;

namespace SceneEngine.Tests.Assets;

/// <summary>A temporary content folder. Its documents can use the classes below.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("content-");

    public ContentRules Rules { get; } = new();

    public ContentFolder()
    {
        Rules.AddTypes(typeof(ContentFolder).Assembly);
        Rules.AddFolder<Recipes>("recipes", named: true, label: "Kitchen");
        this["settings.json"] = """
            { "sortingLayers": ["Road", "Units"], "physicsLayers": ["Default", "Ground"], "meetings": { "Ground": ["Default"] },
              "physicsGroups": { "All": ["Default", "Ground"] } }
            """;
        this["sprites/Cart.svg"] = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 40"/>""";
    }

    public string this[string path]
    {
        set
        {
            var file = Path.Combine(folder.FullName, "assets", path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, value);
        }
    }

    /// <summary>Adds the game's font, so that texts have a width.</summary>
    public void AddFont([CallerFilePath] string here = "")
    {
        var fonts = Directory.CreateDirectory(Path.Combine(folder.FullName, "assets/fonts")).FullName;
        File.Copy(Path.GetFullPath("../../../../assets/fonts/towerhand.ttf", here), Path.Combine(fonts, "towerhand.ttf"));
    }

    public AssetCatalogue Load() => AssetCatalogue.Load(Path.Combine(folder.FullName, "assets"), Rules);

    public string[] Mistakes() => [.. Assert.Throws<ContentException>(Load).Mistakes.Select(mistake => mistake.ToString())];

    public void Dispose() => folder.Delete(recursive: true);
}

public enum Taste { Sweet, Sour }

public abstract class Spice;

public sealed class Pepper : Spice
{
    public float heat;
}

public sealed class Blend : Spice
{
    public Spice first = null!;
    public Spice? second;
}

public struct Portion
{
    public int Grams;
    public float Spoons;
    public Taste Taste;
}

public struct Meal : IChecked
{
    public int Day;
    public List<Portion> Portions;

    readonly string? IChecked.Mistake => Portions.Sum(portion => portion.Grams) > 9 ? "that is too much" : null;
}

public sealed class Recipes : Asset
{
    public int count = 3;
    public float weight;
    public bool? fresh = true;
    public string? title;
    public Taste taste;
    public Vector2 place;
    public Vector3 depth;
    public Colour colour;
    public Curve? growth;
    public Spice? spice;
    public Spice[] spices = [];
    public List<Portion> portions = [];
    public Meal[] meals = [];
    public Dictionary<string, Portion> byName = [];
    public Sprite? picture;
    public Recipes? next;
    [SortingLayer] public int[] layers = [];
    [PhysicsLayers] public int eaters;
    [Stored] private int secret = 1;

    public int Secret => secret;
    public bool NextIsThere { get; private set; }

    protected override void Filled(AssetFile file) => NextIsThere = next?.title is not null;
}

public class Wheel : Script
{
    public float radius = 1;
    public List<Portion> portions = [];
    public Spice? spice;
    public SceneObject? ground;
    public Cart? cart;

    public List<string> Diary { get; } = [];

    protected override void Awake() => Diary.Add($"awake {radius}");
}

[ScriptOrder(-100)]
public sealed class Cart : Script
{
    public Wheel[] wheels = [];
    public List<bool> wheelsAwake = [];

    protected override void Awake() => wheelsAwake = [.. wheels.Select(wheel => wheel.IsRunning)];
}
