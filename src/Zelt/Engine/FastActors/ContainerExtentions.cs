using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace ZeltFramework.Engine;

/// <summary>Adds a template's components to a fast entity, as far as they have a form for fast entities.</summary>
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
