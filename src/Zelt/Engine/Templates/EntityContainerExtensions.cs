using Commands;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

[Documentation("Containers", "Helpers", "Removes, at the end of the frame, the components that an entity has beyond its template")]
public static class EntityContainerExtensions
{
    /// <summary>Removes all components that the template does not list, even the actor and the name of the template.</summary>
    public static void RemoveNotBaseComponents(this EntityContainer entityContainer, Entity entity) =>
        Remove(entityContainer, entity, static _ => true);

    /// <summary>Removes all components that the template does not list, except those that are a T.</summary>
    public static void RemoveNotBaseComponentsExcept<T>(this EntityContainer entityContainer, Entity entity) =>
        Remove(entityContainer, entity, static component => component is not T);

    /// <summary>Whether both are equal, or both null.</summary>
    public static bool EqualsIdentifiers(this IdentifierContainer? identifierContainer, IdentifierContainer? other) =>
        identifierContainer == other;

    private static void Remove(EntityContainer entityContainer, Entity entity, Predicate<IComponent> mayGo)
    {
        foreach (var component in entity.Components.Items)
        {
            if (!entityContainer.ContainsComponent(component.GetTypeHashCode) && mayGo(component))
                entity.World.Command(new RemoveZeltComponentWorldCommand { Component = component });
        }
    }
}
