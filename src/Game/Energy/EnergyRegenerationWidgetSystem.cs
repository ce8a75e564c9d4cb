using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Player", "Shows how much energy the player gets in a second")]
public sealed class EnergyRegenerationWidgetSystem : CounterWidgetSystem<float>, IReactGlobalCommand<RedrawGenerationEnergyUICommand>
{
    public override void InitSystem() => DrawRegeneration();

    public void CommandGlobalReact(RedrawGenerationEnergyUICommand command) => DrawRegeneration();

    public void DrawRegeneration() => TryDraw(out _);
}
