namespace ZeltFramework.Engine;

/// <summary>The entries that a template lists itself, without those that it takes over from others.</summary>
public sealed class ComponentsSystemsHolder(EntityContainer parent)
{
    public readonly List<ComponentBluePrint> components = [];
    public readonly List<SystemBaseBluePrint> systems = [];

    public EntityContainer Parent => parent;
}
