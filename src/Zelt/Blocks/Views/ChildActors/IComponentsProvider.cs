using ZeltFramework.Core;

namespace Systems;

/// <summary>A script of an actor that brings components for the entity.</summary>
public interface IComponentsProvider
{
    void Inject(Entity entity);
}
