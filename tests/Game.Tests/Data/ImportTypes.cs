using Commands;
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

/// <summary>Notes how the import goes on.</summary>
public sealed class ImportWatchSystem : BaseSystem, IReactGlobalCommand<AddLoadingProgressCommand>,
    IReactGlobalCommand<UpdatePurchaseDataCommand>, IReactGlobalCommand<UpdateUpgradeDataCommand>, IReactGlobalCommand<EndGameStateCommand>
{
    public readonly List<string> Notes = [];

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(AddLoadingProgressCommand command) => Notes.Add($"progress {command.ProgressWeight}");

    public void CommandGlobalReact(UpdatePurchaseDataCommand command) => Notes.Add("purchases");

    public void CommandGlobalReact(UpdateUpgradeDataCommand command) => Notes.Add("upgrades");

    public void CommandGlobalReact(EndGameStateCommand command) => Notes.Add("end");
}
