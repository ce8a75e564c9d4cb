namespace SceneEngine;

/// <summary>The document settings.json: the layers that pictures and bodies lie on.</summary>
public sealed class Settings : Asset
{
    internal static readonly Settings None = new();

    private readonly uint[] meets = new uint[MostPhysicsLayers];

    public const int MostPhysicsLayers = 32;

    /// <summary>From the farthest to the nearest.</summary>
    public string[] SortingLayers { get; init; } = [];

    /// <summary>A layer's place here is its number.</summary>
    public string[] PhysicsLayers { get; init; } = [];

    /// <summary>For a physics layer those that its bodies touch. Each pair is named once, on either side.</summary>
    public Dictionary<string, string[]> Meetings { get; init; } = [];

    /// <summary>Physics layers that many documents mean, under one name.</summary>
    public Dictionary<string, string[]> PhysicsGroups { get; init; } = [];

    public bool Meet(int layer, int other) => (meets[layer] & 1u << other) != 0;

    protected internal override void Filled(AssetFile file)
    {
        if (PhysicsLayers.Length > MostPhysicsLayers)
        {
            file.Fail($"{PhysicsLayers.Length} layers are too many, {MostPhysicsLayers} can be told apart", "physicsLayers");
            return;
        }
        foreach (var (name, others) in Meetings)
        {
            int layer = Number(name, "meetings");
            foreach (string otherName in others)
            {
                int other = Number(otherName, $"meetings.{name}");
                if (layer < 0 || other < 0) continue;
                meets[layer] |= 1u << other;
                meets[other] |= 1u << layer;
            }
        }

        foreach (var (name, layers) in PhysicsGroups)
            foreach (string layer in layers) Number(layer, $"physicsGroups.{name}");

        int Number(string name, string place)
        {
            int number = Array.IndexOf(PhysicsLayers, name);
            if (number < 0) file.Fail($"no physics layer is called \"{name}\"{Spelling.Hint(name, PhysicsLayers)}", place);
            return number;
        }
    }
}
