using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

public interface IComponentContainer
{
    IComponent GetZeltComponent { get; }
}

/// <summary>A component in a template: its type and its start values.</summary>
/// <remarks>Two blueprints for the same component type are equal, whatever their values.</remarks>
public abstract class ComponentBluePrint : Asset, IComponentContainer
{
    private IComponent? data;

    /// <summary>The blueprint's own component, which belongs to no entity.</summary>
    public abstract IComponent GetZeltComponent { get; }

    /// <summary>Returns a new component, or the one that the entity has. <see cref="LoadFromData"/> then sets its values.</summary>
    public abstract IComponent GetOrAddComponent(Entity entity);

    /// <summary>A copy of the blueprint's own component, to read or change its values.</summary>
    public abstract IComponent GetComponentInstance();

    /// <summary>
    /// Sets the component's stored fields. The values are read from the blueprint with the first
    /// call; later changes in the blueprint only count after <see cref="ResetDataReady"/>.
    /// </summary>
    public void LoadFromData(IComponent component) => CopyStoredFields(data ??= GetComponentInstance(), component);

    /// <summary>Lets the next <see cref="LoadFromData"/> read the blueprint's values again.</summary>
    public void ResetDataReady() => data = null;

    public override bool Equals(object? obj) =>
        obj is ComponentBluePrint other && other.GetZeltComponent.GetType() == GetZeltComponent.GetType();

    public override int GetHashCode() => GetZeltComponent.GetType().GetHashCode();

    private protected abstract void CopyStoredFields(IComponent from, IComponent to);
}
