namespace ZeltFramework.Engine;

/// <summary>The components and systems that a template lists itself, without those from referenced templates.</summary>
public sealed class ComponentsSystemsHolder(EntityContainer parent)
{
    public readonly List<ComponentBluePrint> components = [];
    public readonly List<SystemBaseBluePrint> systems = [];

    public EntityContainer Parent => parent;
}
