using Components;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>An entity template.</summary>
public class EntityContainer(string name)
{
    public string CachedName => name;

    /// <summary>Applies the template to the entity.</summary>
    public virtual void Init(Entity entity, bool pure = false) => entity.GetOrAddComponent<ActorContainerID>().ID = CachedName;
}
