namespace ZeltFramework.Engine;

/// <summary>Entries that belong together, for whoever composes a template.</summary>
public sealed class PresetContainer : EntityContainer
{
    public List<ComponentBluePrint> ComponentsBluePrints => holder.components;

    public List<SystemBaseBluePrint> SystemsBluePrints => holder.systems;
}
