using ZeltFramework.Core;

namespace Components;

[Documentation("Strategy", "Zelt", "Counter values that behaviour graphs have stored, by the counters' identifiers")]
public sealed class CacheCounterValuesComponent : BaseComponent
{
    public readonly Dictionary<int, float> Values = [];
}
