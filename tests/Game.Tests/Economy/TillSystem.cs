using Commands;
using ZeltFramework.Core;

namespace Game.Tests.Economy;

/// <summary>Notes what a purchase makes known.</summary>
public sealed class TillSystem : BaseSystem, IReactGlobalCommand<UpdateVisualRewardCounterCommand>, IReactGlobalCommand<SaveCommand>
{
    public readonly List<string> Notes = [];

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(UpdateVisualRewardCounterCommand command) =>
        Notes.Add($"{IdentifierToStringMap.IntToString[command.CounterID]} {command.Amount}");

    public void CommandGlobalReact(SaveCommand command) => Notes.Add("saved");
}
