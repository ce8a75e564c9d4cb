using System.Numerics;
using SceneEngine.Tests.Assets;

namespace SceneEngine.Tests.Bodies;

/// <summary>A scene for colliders. Notes "a+b" when a is told that its contact with b began, and "a-b" when it ended.</summary>
internal sealed class Yard : IDisposable
{
    public const int Crowd = 1, Passer = 2, Walker = 3, Wall = 4;

    private static readonly AssetCatalogue Content = Load();

    private readonly List<string> contacts = [];

    public GameEngine Engine { get; } = new(assets: Content);
    public List<string> Errors { get; } = [];

    public Yard() => Engine.Log.Written += (_, text) => Errors.Add(text);

    public void Dispose() => Engine.Dispose();

    /// <summary>Adds an object with this collider, a body and an <see cref="Ear"/>, which notes its contacts.</summary>
    public (Body Body, Collider2D Collider, Ear Ear) Add(string name, float x, float y, Collider2D collider, int layer = Crowd)
    {
        var thing = Engine.Scene.Create(name);
        thing.Position = new Vector3(x, y, 0);
        thing.Layer = layer;
        var ear = thing.Add(new Ear(contacts));
        var body = thing.Add<Body>();
        return (body, thing.Add(collider), ear);
    }

    public static BoxCollider2D Box(float width = 1, float height = 1) => new() { Size = new Vector2(width, height), IsTrigger = true };

    public static BoxCollider2D SolidBox(float width = 1, float height = 1) => new() { Size = new Vector2(width, height) };

    /// <summary>Runs this many frames and returns the contacts that were noted meanwhile, sorted.</summary>
    public string Run(int frames = 2)
    {
        for (var i = 0; i < frames; i++)
            Engine.Step();
        contacts.Sort(StringComparer.Ordinal);
        var heard = string.Join(" ", contacts);
        contacts.Clear();
        return heard;
    }

    private static AssetCatalogue Load()
    {
        using var folder = new ContentFolder();
        folder["settings.json"] = """
            { "physicsLayers": ["Default", "Crowd", "Passer", "Walker", "Wall"],
              "meetings": { "Crowd": ["Crowd", "Passer"], "Walker": ["Wall"] } }
            """;
        return folder.Load();
    }
}

internal sealed class Ear(List<string> heard) : Script, IContactListener<Collision2D>
{
    public Action<Collision2D>? Began { get; set; }

    public void ContactBegan(Collision2D contact)
    {
        heard.Add($"{contact.Own.Host.Name}+{contact.Other.Host.Name}");
        Began?.Invoke(contact);
    }

    public void ContactEnded(Collision2D contact) => heard.Add($"{contact.Own.Host.Name}-{contact.Other.Host.Name}");
}
