namespace ZeltFramework.Engine;

/// <summary>Components and systems that belong together, to be copied into templates.</summary>
public sealed class PresetContainer : EntityContainer
{
    public List<ComponentBluePrint> ComponentsBluePrints => holder.components;

    public List<SystemBaseBluePrint> SystemsBluePrints => holder.systems;
}
