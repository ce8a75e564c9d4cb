using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <remarks>
/// Returned components belong to the template and are shared by all callers. Only methods with Instance in their
/// name return copies. Unless stated otherwise, components and systems of referenced templates are included.
/// </remarks>
public partial class EntityContainer
{
    /// <summary>Whether the template has a component with this type hash.</summary>
    /// <param name="checkOnlyThisContainer">Ignores components of referenced templates.</param>
    public bool ContainsComponent(int componentTypeHashcode, bool checkOnlyThisContainer = false) =>
        Find(checkOnlyThisContainer ? holder.components : Components, componentTypeHashcode) is not null;

    /// <summary>
    /// Whether the template itself lists a component, by the hash of the blueprint's class name, like "HealthComponentBluePrint".
    /// </summary>
    public bool IsHaveComponent(int bluePrintTypeHashCode) =>
        holder.components.Exists(bluePrint => IndexGenerator.GetIndexForType(bluePrint.GetType()) == bluePrintTypeHashCode);

    public bool IsHaveComponent<T>() where T : class => GetComponent<T>() is not null;

    /// <param name="component">Only its declared type matters, not the component.</param>
    public bool IsHaveComponent<T>(T component) where T : class => IsHaveComponent<T>();

    /// <summary>Whether the template has a blueprint for the same component type.</summary>
    public bool IsHaveComponentBlueprint<T>(T componentBluePrint) where T : ComponentBluePrint => Components.Contains(componentBluePrint);

    /// <summary>Whether the template itself lists a system of the same type.</summary>
    public bool IsHaveSystem(SystemBaseBluePrint systemBaseBluePrint) =>
        holder.systems.Exists(bluePrint => bluePrint.GetTypeIndex() == systemBaseBluePrint.GetTypeIndex());

    /// <summary>The component with this type hash that the template itself lists, or null.</summary>
    public IComponent? GetComponent(int typeIndex) => GetComponentBluePrint(typeIndex)?.GetZeltComponent;

    /// <inheritdoc cref="GetComponent(int)"/>
    public ComponentBluePrint? GetComponentBluePrint(int typeIndex) => Find(holder.components, typeIndex);

    /// <summary>The first component that is a T, which may be an interface; null when there is none.</summary>
    public T? GetComponent<T>() where T : class => First<T>(Components);

    /// <inheritdoc cref="GetComponent{T}()"/>
    public T? GetComponentByType<T>() where T : class => GetComponent<T>();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? result) where T : class => (result = GetComponent<T>()) is not null;

    /// <summary>The first T for which the condition holds.</summary>
    public bool TryGetComponent<T>(Func<T, bool> func, [NotNullWhen(true)] out T? result) where T : class =>
        (result = GetComponents<T>().FirstOrDefault(func)) is not null;

    /// <summary>The first T that the template itself lists.</summary>
    public bool TryGetBaseComponent<T>([NotNullWhen(true)] out T? result) where T : class =>
        (result = First<T>(holder.components)) is not null;

    /// <summary>Every component that is a T, in the order of the template.</summary>
    public IEnumerable<T> GetComponents<T>() where T : class => Components.Select(bluePrint => bluePrint.GetZeltComponent).OfType<T>();

    /// <summary>A copy of the first T that the template itself lists.</summary>
    public T? GetComponentInstance<T>() where T : class =>
        holder.components.Find(bluePrint => bluePrint.GetZeltComponent is T)?.GetComponentInstance() as T;

    /// <summary>Copies of all that the template itself lists.</summary>
    public List<IComponent> GetComponentsInstances() => holder.components.ConvertAll(bluePrint => bluePrint.GetComponentInstance());

    /// <inheritdoc cref="GetComponentsInstances"/>
    public List<ISystem> GetSystemsInstances() => holder.systems.ConvertAll(bluePrint => bluePrint.GetSystemInstance());

    /// <summary>Call it after changing the template's components, so that new entities get the changed values.</summary>
    public void UpdateComponentsCacheData() => Components.ForEach(bluePrint => bluePrint.ResetDataReady());

    private static ComponentBluePrint? Find(List<ComponentBluePrint> components, int typeIndex) =>
        components.Find(bluePrint => bluePrint.GetZeltComponent.GetTypeHashCode == typeIndex);

    private static T? First<T>(List<ComponentBluePrint> components) where T : class
    {
        foreach (var bluePrint in components)
        {
            if (bluePrint.GetZeltComponent is T component)
                return component;
        }

        return null;
    }
}
