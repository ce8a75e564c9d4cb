namespace ZeltFramework.Engine;

/// <summary>Components and systems that belong together, for people to copy into templates: no code does it.</summary>
public sealed class PresetContainer : EntityContainer
{
    public List<ComponentBluePrint> ComponentsBluePrints => holder.components;

    public List<SystemBaseBluePrint> SystemsBluePrints => holder.systems;
}
