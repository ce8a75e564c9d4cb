using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "While the game loads, makes the parsers of its entity read the balance tables, if the import is on")]
public sealed class GoogleDataSystem : BaseGameStateSystem
{
    [Required] public ParsingEnableComponent ParsingEnableComponent = null!;

    protected override int State => GameStateIdentifierMap.LoadDataFromGoogleState;

    protected override void ProcessState(int from, int to) => GameEngine.Current.MainThread.Forget(LoadTables(Visit));

    private async Task LoadTables(int visit)
    {
        if (ParsingEnableComponent.Enable)
        {
            var parsers = Owner.Systems.OfType<IConfigParserSystem>().ToList();
            await Task.WhenAll(parsers.Select(parser => Parse(parser, 1f / parsers.Count)));
        }
        else
            AddProgress(1);

        Tell(new UpdatePurchaseDataCommand());
        Tell(new UpdateUpgradeDataCommand());
        if (visit == Visit)
            EndState();
    }

    /// <summary>If a table cannot be read, its old values stay, and the game goes on.</summary>
    private async Task Parse(IConfigParserSystem parser, float progress)
    {
        try
        {
            await parser.ParseConfig();
        }
        catch (Exception exception)
        {
            Hook.Report(parser, exception);
        }

        AddProgress(progress);
    }

    private void AddProgress(float weight) => Tell(new AddLoadingProgressCommand { ProgressWeight = weight });
}
