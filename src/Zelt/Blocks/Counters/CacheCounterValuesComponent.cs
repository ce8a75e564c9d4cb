using ZeltFramework.Core;

namespace Components;

[Documentation("Strategy", "Zelt", "What behaviour graphs remember of counters, by the counters' identifiers")]
public sealed class CacheCounterValuesComponent : BaseComponent
{
    public readonly Dictionary<int, float> Values = [];
}
