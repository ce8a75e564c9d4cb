using Systems;
using ZeltFramework.Core;

namespace Game.Tests.Data;

/// <summary>Reads no table, but is finished when the test completes <see cref="Table"/>.</summary>
public abstract class TableParserSystem : BaseSystem, IConfigParserSystem
{
    public readonly TaskCompletionSource Table = new();

    public override void InitSystem()
    {
    }

    public Task ParseConfig() => Table.Task;
}

public sealed class PricesParserSystem : TableParserSystem;

public sealed class EnemiesParserSystem : TableParserSystem;
