using ZeltFramework.Core;

namespace Components;

[Documentation("Strategy", "Zelt", "Counter values that behaviour graphs have stored, by the counters' identifiers")]
public sealed class CacheCounterValuesComponent : BaseComponent, IDisposable
{
    public readonly Dictionary<int, float> Values = [];

    public void Dispose() => Values.Clear();
}
