using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace ZeltFramework.Engine;

/// <summary>Fills fast entities from templates, as far as the templates' components have counterparts.</summary>
public static class ContainerExtentions
{
    public static void AddComponentsToFastEntity(this EntityContainer entityContainer, in FastEntity fastEntity)
    {
        foreach (var bluePrint in entityContainer.Components)
            ZeltComponentToFastComponent.AddComponentToFastEntity(bluePrint.GetZeltComponent, fastEntity);
    }

    public static FastEntity GetFastEntityFromContainer(this EntityContainer entityContainer, World? world = null)
    {
        var fastEntity = FastEntity.Get(world);
        entityContainer.AddComponentsToFastEntity(fastEntity);
        return fastEntity;
    }
}
