using ZeltFramework.Core;

namespace Components;

/// <summary>What behaviour graphs remember of counters, by the counters' identifiers.</summary>
public sealed class CacheCounterValuesComponent : BaseComponent, IDisposable
{
    public readonly Dictionary<int, float> Values = [];

    public void Dispose() => Values.Clear();
}
