using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Provider", "Visual", "Physics layers that the entity's systems can find by identifier")]
public sealed class LayerProviderComponent : BaseComponent
{
    public LayerIdentifier[] Layers = [];

    public int GetLayerIndex(int layerIdentifier)
    {
        foreach (var layer in Layers)
        {
            if (layer.Id == layerIdentifier)
                return layer.LayerID;
        }

        throw new KeyNotFoundException($"we dont have such id in layers {layerIdentifier}");
    }
}
