using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The blueprint classes of all component and system types, in the order of the registry's lists.</summary>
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
