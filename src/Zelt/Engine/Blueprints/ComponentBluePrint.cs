using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

public interface IComponentContainer
{
    IComponent GetZeltComponent { get; }
}

/// <summary>A template's entry for one component: its type and the values with which it starts.</summary>
/// <remarks>Two blueprints of one component type are equal, whatever their values.</remarks>
public abstract class ComponentBluePrint : Asset, IComponentContainer
{
    private IComponent? data;

    /// <summary>The held component itself. It belongs to no entity.</summary>
    public abstract IComponent GetZeltComponent { get; }

    /// <summary>Sees to it that the entity has the component. The values come with <see cref="LoadFromData"/>.</summary>
    public abstract IComponent GetOrAddComponent(Entity entity);

    /// <summary>A copy of the held component, for whoever reads or changes the values without an entity.</summary>
    public abstract IComponent GetComponentInstance();

    /// <summary>
    /// Writes the stored values over those of the component: the values of the first call, whatever became of the held component
    /// since then.
    /// </summary>
    public void LoadFromData(IComponent component) => CopyStoredFields(data ??= GetComponentInstance(), component);

    /// <summary>Has the next <see cref="LoadFromData"/> look at the held component again.</summary>
    public void ResetDataReady() => data = null;

    public override bool Equals(object? obj) =>
        obj is ComponentBluePrint other && other.GetZeltComponent.GetType() == GetZeltComponent.GetType();

    public override int GetHashCode() => GetZeltComponent.GetType().GetHashCode();

    private protected abstract void CopyStoredFields(IComponent from, IComponent to);
}
