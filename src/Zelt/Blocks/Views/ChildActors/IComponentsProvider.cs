using ZeltFramework.Core;

namespace Systems;

/// <summary>A script on an actor's object that adds components to the entity.</summary>
public interface IComponentsProvider
{
    void Inject(Entity entity);
}
