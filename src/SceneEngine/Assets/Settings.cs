namespace SceneEngine;

/// <summary>The document settings.json: the sorting layers of pictures and the physics layers of bodies.</summary>
public sealed class Settings : Asset
{
    internal static readonly Settings None = new();

    private readonly uint[] meets = new uint[MostPhysicsLayers];

    public const int MostPhysicsLayers = 32;

    /// <summary>From the farthest to the nearest.</summary>
    public string[] SortingLayers { get; init; } = [];

    /// <summary>So many of the last sorting layers are painted above all canvases.</summary>
    public int LayersAboveCanvases { get; init; }

    internal int FirstAboveCanvases => LayersAboveCanvases > 0 ? SortingLayers.Length - LayersAboveCanvases : int.MaxValue;

    /// <summary>A layer's number is its index in this list.</summary>
    public string[] PhysicsLayers { get; init; } = [];

    /// <summary>For each physics layer, the layers whose bodies touch its own. Each pair is listed once, under either of the two.</summary>
    public Dictionary<string, string[]> Meetings { get; init; } = [];

    /// <summary>Names for sets of physics layers that many documents use.</summary>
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
            var layer = Number(name, "meetings");
            foreach (var otherName in others)
            {
                var other = Number(otherName, $"meetings.{name}");
                if (layer < 0 || other < 0)
                    continue;

                meets[layer] |= 1u << other;
                meets[other] |= 1u << layer;
            }
        }

        foreach (var (name, layers) in PhysicsGroups)
            foreach (var layer in layers)
                Number(layer, $"physicsGroups.{name}");

        int Number(string name, string place)
        {
            var number = Array.IndexOf(PhysicsLayers, name);
            if (number < 0)
                file.Fail($"no physics layer is called \"{name}\"{Spelling.Hint(name, PhysicsLayers)}", place);
            return number;
        }
    }
}
