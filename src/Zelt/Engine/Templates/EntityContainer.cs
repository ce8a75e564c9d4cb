using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>An entity template: the components with their values, and the systems, of entities of one kind.</summary>
/// <remarks>
/// A component that a query gives back is the template's own, shared by all who ask. <see cref="ComponentBluePrint.GetComponentInstance"/>
/// makes copies.
/// </remarks>
public class EntityContainer : Asset
{
    private readonly List<ComponentBluePrint> components = [];
    private readonly List<SystemBaseBluePrint> systems = [];
    private int containerIndex;

    /// <summary>The hash of the template's name.</summary>
    public int ContainerIndex => containerIndex != 0 ? containerIndex : containerIndex = IndexGenerator.GenerateIndex(Name);

    public string CachedName => Name;

    /// <summary>The template's own entries, then what it takes over from others.</summary>
    public IReadOnlyList<ComponentBluePrint> Components => components;

    public IReadOnlyList<SystemBaseBluePrint> Systems => systems;

    /// <summary>
    /// Gives the entity what the template lists, without initialising it. On an entity that no actor hosts, components and systems that
    /// need one are left out, unless the call is pure.
    /// </summary>
    public virtual void Init(Entity entity, bool pure = false)
    {
        entity.AddComponent(new ActorContainerID { ID = CachedName });
        AddEntries(entity, pure);
    }

    public bool IsHaveComponent<T>() where T : class => GetComponent<T>() is not null;

    /// <summary>Whether the template has the component of that type hash.</summary>
    public bool ContainsComponent(int componentTypeHashcode) =>
        components.Exists(bluePrint => bluePrint.GetZeltComponent.GetTypeHashCode == componentTypeHashcode);

    /// <summary>The first component that is a T, which may be an interface; null when there is none.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var bluePrint in components)
        {
            if (bluePrint.GetZeltComponent is T component)
                return component;
        }

        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => (component = GetComponent<T>()) is not null;

    /// <summary>Every component that is a T, in the order of the template.</summary>
    public IEnumerable<T> GetComponents<T>() where T : class => components.Select(bluePrint => bluePrint.GetZeltComponent).OfType<T>();

    /// <summary>Its entities get more from other templates.</summary>
    internal bool IsPart { get; set; }

    /// <summary>Whether a component of that class name is among the entries.</summary>
    internal bool Lists(string component) => components.Exists(bluePrint => bluePrint.GetZeltComponent.GetType().Name == component);

    protected sealed override void Read(DocumentValue document)
    {
        foreach (var field in document.Members())
        {
            if (field.Name != "type" && !ReadField(field))
                document.NoField(field.Name, "an entity template", ["references", "components", "systems"]);
        }
    }

    /// <summary>False for a field that the template doesn't have.</summary>
    private protected virtual bool ReadField(DocumentValue field)
    {
        if (field.Name == "components")
            field.Members().ForEach(ReadComponent);
        else if (field.Name == "systems")
            field.Items().ForEach(ReadSystem);
        else
            return false;

        return true;
    }

    /// <summary>Takes over the entries of those kinds that the template doesn't have yet.</summary>
    private protected void TakeOver(EntityContainer other)
    {
        other.IsPart = true;
        components.AddRange(other.components.Where(bluePrint => !components.Contains(bluePrint)));
        systems.AddRange(other.systems.Where(bluePrint => !HoldsKindOf(bluePrint)));
    }

    private protected void AddEntries(Entity entity, bool pure)
    {
        foreach (var bluePrint in components)
        {
            if (!LacksActor(bluePrint.GetZeltComponent))
                bluePrint.LoadFromData(bluePrint.GetOrAddComponent(entity));
        }

        foreach (var bluePrint in systems)
        {
            if (!LacksActor(bluePrint.GetSystem))
                entity.AddZeltSystem(TypesMap.GetSystemFromFactory(bluePrint.GetTypeIndex())!);
        }

        bool LacksActor(object part) => !pure && part is IHaveActor && !entity.ContainsMask<ActorProviderComponent>();
    }

    private void ReadComponent(DocumentValue entry)
    {
        if (!ListedTypes.Components.Knows(entry, entry.Name))
            return;

        var bluePrint = (ComponentBluePrint)ListedTypes.Components.CreateBluePrint(entry.Name);
        entry.Fill(bluePrint.GetZeltComponent);
        components.Add(bluePrint);
    }

    private void ReadSystem(DocumentValue entry)
    {
        // An empty slot is no mistake.
        if (entry.Json.ValueKind == JsonValueKind.Null || entry.Text() is not { } name || !ListedTypes.Systems.Knows(entry, name))
            return;

        var bluePrint = (SystemBaseBluePrint)ListedTypes.Systems.CreateBluePrint(name);
        if (HoldsKindOf(bluePrint))
            entry.Fail($"{name} stands here twice");

        systems.Add(bluePrint);
        foreach (var component in RequirementChecker.ComponentsWithContent(bluePrint.GetSystem.GetType()))
            entry.CheckLater(this, () => IsPart || Lists(component.Name), $"{name} needs a {component.Name}");
    }

    private bool HoldsKindOf(SystemBaseBluePrint bluePrint) => systems.Exists(present => present.GetTypeIndex() == bluePrint.GetTypeIndex());
}
