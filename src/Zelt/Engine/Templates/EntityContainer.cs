using System.Text.Json;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A template for entities of one kind: their components, with start values, and their systems.</summary>
public partial class EntityContainer : Asset, IValidate
{
    protected readonly ComponentsSystemsHolder holder;
    private int containerIndex;

    public EntityContainer()
    {
        holder = new(this);
    }

    /// <summary>The hash of the template's name.</summary>
    public int ContainerIndex => containerIndex != 0 ? containerIndex : containerIndex = IndexGenerator.GenerateIndex(Name);

    public string CachedName => Name;

    /// <summary>What the template lists itself, followed by what it takes from referenced templates.</summary>
    public virtual List<ComponentBluePrint> Components => holder.components;

    /// <inheritdoc cref="Components"/>
    public virtual List<SystemBaseBluePrint> Systems => holder.systems;

    public virtual bool IsValid() => true;

    /// <summary>
    /// Adds the template's components and systems to the entity. They start together with the entity, or at once if it has started. If the
    /// entity has no actor, those that need one are left out, unless pure is true.
    /// </summary>
    public virtual void Init(Entity entity, bool pure = false)
    {
        entity.AddComponent(new ActorContainerID { ID = CachedName });
        InitComponents(entity, Components, pure);
        InitSystems(entity, Systems, pure);
    }

    /// <summary>Whether entities made from this template also get components from other templates.</summary>
    internal bool IsPart { get; set; }

    /// <summary>Whether the template has a component with this class name.</summary>
    internal bool Lists(string component) => Components.Exists(bluePrint => bluePrint.GetZeltComponent.GetType().Name == component);

    protected static void InitComponents(Entity entity, List<ComponentBluePrint> components, bool pure)
    {
        foreach (var bluePrint in components)
        {
            if (pure || !LacksActor(entity, bluePrint.GetZeltComponent))
                bluePrint.LoadFromData(bluePrint.GetOrAddComponent(entity));
        }
    }

    protected static void InitSystems(Entity entity, List<SystemBaseBluePrint> systems, bool pure)
    {
        foreach (var bluePrint in systems)
        {
            if (pure || !LacksActor(entity, bluePrint.GetSystem))
                entity.AddZeltSystem(TypesMap.GetSystemFromFactory(bluePrint.GetTypeIndex())!);
        }
    }

    protected sealed override void Read(DocumentValue document)
    {
        foreach (var field in document.Members())
        {
            if (field.Name != "type" && !ReadField(field))
                document.NoField(field.Name, "an entity template", ["references", "components", "systems"]);
        }
    }

    /// <summary>False when the template has no such field.</summary>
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

    private static bool LacksActor(Entity entity, object part) => part is IHaveActor && !entity.ContainsMask<ActorProviderComponent>();

    private void ReadComponent(DocumentValue entry)
    {
        if (!ListedTypes.Components.Knows(entry, entry.Name))
            return;

        var bluePrint = (ComponentBluePrint)ListedTypes.Components.CreateBluePrint(entry.Name);
        entry.Fill(bluePrint.GetZeltComponent);
        holder.components.Add(bluePrint);
    }

    private void ReadSystem(DocumentValue entry)
    {
        // An empty entry is allowed.
        if (entry.Json.ValueKind == JsonValueKind.Null || entry.Text() is not { } name || !ListedTypes.Systems.Knows(entry, name))
            return;

        var bluePrint = (SystemBaseBluePrint)ListedTypes.Systems.CreateBluePrint(name);
        if (IsHaveSystem(bluePrint))
            entry.Fail($"{name} stands here twice");

        holder.systems.Add(bluePrint);
        foreach (var component in RequirementChecker.ComponentsWithContent(bluePrint.GetSystem.GetType()))
            entry.CheckLater(this, () => IsPart || Lists(component.Name), $"{name} needs a {component.Name}");
    }
}
