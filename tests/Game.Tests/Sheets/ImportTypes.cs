using Systems;
using ZeltFramework.Core;

namespace Game.Tests.Data;

/// <summary>A table that comes when the test says so.</summary>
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
