using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The blueprint class of every component and system type, in the order of the registry's lists.</summary>
public sealed class BluePrintsProvider
{
    public readonly OrderedDictionary<Type, Type> Components = [];
    public readonly OrderedDictionary<Type, Type> Systems = [];

    public BluePrintsProvider()
    {
        foreach (var types in GeneratedTypes.All)
            types.AddBluePrints(this);
    }
}
