using ZeltFramework.Core;

namespace Components;

/// <summary>What behaviour graphs remember of counters, by the counters' identifiers.</summary>
public sealed class CacheCounterValuesComponent : BaseComponent
{
    public readonly Dictionary<int, float> Values = [];
}
