using Commands;
using Components;

namespace ZeltFramework.Core;

/// <summary>
/// Sends commands that a component was added or will be removed. This never happens by itself: the component,
/// or the system that changes the entity, has to call these methods. Listeners subscribe to one component type.
/// </summary>
public static class ComponentExtentions
{
    /// <summary>Sends the command to the whole world.</summary>
    public static void AddComponentReactGlobal<T>(this T component) where T : IComponent =>
        component.Owner.World.Command(new AddComponentReactGlobalCommand<T>(component));

    public static void RemoveComponentReactGlobal<T>(this T component) where T : IComponent =>
        component.Owner.World.Command(new RemoveComponentReactGlobalCommand<T>(component));

    /// <summary>Sends the command to the owner's own systems.</summary>
    public static void AddComponentReactLocal<T>(this T component) where T : IComponent =>
        component.Owner.Command(new AddComponentReactLocalCommand<T>(component));

    public static void RemoveComponentReactLocal<T>(this T component) where T : IComponent =>
        component.Owner.Command(new RemoveComponentReactLocalCommand<T>(component));

    /// <summary>Sends the command to the whole world, if the component is a T.</summary>
    public static void ComponentReactByTypeGlobal<T>(this IComponent component)
    {
        if (component is T typed)
            component.Owner.World.Command(new ComponentReactByTypeGlobalCommand<T>(typed));
    }

    public static void RemoveComponentReactByTypeGlobal<T>(this IComponent component)
    {
        if (component is T typed)
            component.Owner.World.Command(new RemoveComponentReactByTypeGlobalCommand<T>(typed));
    }

    /// <summary>Sends the command to the owner's own systems, if the component is a T.</summary>
    public static void ComponentReactByTypeLocal<T>(this IComponent component)
    {
        if (component is T typed)
            component.Owner.Command(new ComponentReactByTypeCommand<T>(typed));
    }

    public static void RemoveComponentReactByTypeLocal<T>(this IComponent component)
    {
        if (component is T typed)
            component.Owner.Command(new RemoveComponentReactByTypeCommand<T>(typed));
    }

    /// <summary>The hash of the name of the template from which the entity was made, or 0.</summary>
    public static int GetContainerIndex(this Entity entity) =>
        entity.TryGetComponent(out ActorContainerID? container) ? container.ContainerIndex : 0;
}
