using ZeltFramework.Core;

namespace ZeltFramework.Engine;

public static class IComponentListExt
{
    /// <summary>Adds a copy of the blueprint's component, in place of one of the same type.</summary>
    public static void AddOrReplace(this List<IComponent> source, ComponentBluePrint element)
    {
        var type = element.GetZeltComponent.GetTypeHashCode;
        var present = source.FindIndex(component => component.GetTypeHashCode == type);
        if (present >= 0)
            source.RemoveAt(present);

        source.Add(element.GetComponentInstance());
    }
}
