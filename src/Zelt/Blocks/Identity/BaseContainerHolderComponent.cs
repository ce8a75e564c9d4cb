using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Zelt", "Database", "A list of entity templates, each of which should have the component T")]
public abstract class BaseContainerHolderComponent<T> : BaseComponent where T : class, IComponent
{
    public EntityContainer[] containers = [];

    /// <summary>Finds the first template whose name has this hash.</summary>
    public bool TryGetContainerByID(int index, [NotNullWhen(true)] out EntityContainer? entityContainer)
    {
        entityContainer = Array.Find(containers, container => container.ContainerIndex == index);
        return entityContainer is not null;
    }

    public EntityContainer? GetFirstOrDefault() => containers.Length > 0 ? containers[0] : null;
}
