using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

/// <summary>Converts ordinary components to components of fast entities. Components without such a form are ignored.</summary>
public static class ZeltComponentToFastComponent
{
    private static readonly Dictionary<Type, IAddComponentToFastEntity> componentToResolvers = [];

    /// <summary>Registers the form for fast entities of a component type.</summary>
    public static void Register<Component, Resolver>()
        where Component : class, IComponent
        where Resolver : struct, IFastComponent, IResolver<Resolver, Component> =>
        componentToResolvers[typeof(Component)] = new ComponentToResolver<Component, Resolver>();

    public static void AddComponentToFastEntity(IComponent component, in FastEntity fastEntity)
    {
        if (componentToResolvers.TryGetValue(component.GetType(), out var converter))
            converter.AddComponentToFastEntity(component, fastEntity);
    }
}

public interface IAddComponentToFastEntity
{
    void AddComponentToFastEntity(IComponent component, in FastEntity fastEntity);
}

public sealed class ComponentToResolver<Component, Resolver> : IAddComponentToFastEntity
    where Component : class, IComponent
    where Resolver : struct, IFastComponent, IResolver<Resolver, Component>
{
    /// <summary>Does nothing when the component is of another type.</summary>
    public void AddComponentToFastEntity(IComponent component, in FastEntity fastEntity)
    {
        if (component is Component typed)
            fastEntity.AddComponent(Resolver.In(typed));
    }
}
