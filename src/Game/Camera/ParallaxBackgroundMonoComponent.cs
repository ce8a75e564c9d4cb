using SceneEngine;

namespace Components;

/// <summary>The scenery of a location. Its layers are this object and the objects below it.</summary>
public sealed class ParallaxBackgroundMonoComponent : Script
{
    private readonly List<ParallaxLayer> layers = [];

    /// <param name="way">How far the camera has moved to the right.</param>
    public void Follow(float way)
    {
        foreach (var layer in layers)
            layer.Follow(way);
    }

    protected override void Awake() => Host.GetAllInTree(layers, inactiveToo: false);
}
