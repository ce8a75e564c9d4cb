using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Entity templates that have a T.</summary>
public abstract class BaseContainerHolderComponent<T> : BaseComponent where T : class, IComponent
{
    public EntityContainer[] containers = [];

    /// <summary>The first template of that name hash.</summary>
    public bool TryGetContainerByID(int index, [NotNullWhen(true)] out EntityContainer? entityContainer)
    {
        entityContainer = Array.Find(containers, container => container.ContainerIndex == index);
        return entityContainer is not null;
    }

    public EntityContainer? GetFirstOrDefault() => containers.Length > 0 ? containers[0] : null;
}
