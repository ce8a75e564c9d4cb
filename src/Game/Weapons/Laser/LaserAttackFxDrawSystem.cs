using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("FX", "Abilities", "Draws a line of light, whose thickness pulses")]
public sealed class LaserAttackFxDrawSystem : BaseSystem, INotCore, IUpdatable, IReactCommand<RedrawLineCommand>, IReactCommand<ShowLineFxCommand>
{
    [Required] public LaserAnimationSettingsComponent LaserAnimationSettingsComponent = null!;
    [Required] public LaserLineMonoComponentProviderComponent LaserLine = null!;

    private bool isShow, isGrowing;
    private float currentPulseTime;
    private int currentVisualStyleId;

    public override void InitSystem()
    {
    }

    public void CommandReact(RedrawLineCommand command)
    {
        LaserLine.Get.SetLinePositions(command.StartPosition, command.EndPosition);
        if (isShow && command.VisualStyleId != currentVisualStyleId)
            LaserLine.Get.ShowLine(true, command.VisualStyleId);
        currentVisualStyleId = command.VisualStyleId;
    }

    public void CommandReact(ShowLineFxCommand command)
    {
        LaserLine.Get.ShowLine(command.Show, command.VisualStyleId);
        (isShow, currentVisualStyleId) = (command.Show, command.VisualStyleId);
        (isGrowing, currentPulseTime) = (true, 0);
        Pulse(0);
    }

    public void UpdateLocal()
    {
        if (isShow)
            Pulse(GameEngine.Current.Clock.Delta);
    }

    private void Pulse(float delta)
    {
        var settings = LaserAnimationSettingsComponent.GetSettings(currentVisualStyleId);
        currentPulseTime += delta;
        var way = Math.Min(currentPulseTime / settings.PulseTime, 1);
        LaserLine.Get.SetLineThickness(float.Lerp(settings.LaserThickness.Min, settings.LaserThickness.Max, isGrowing ? way : 1 - way));
        if (way == 1)
            (isGrowing, currentPulseTime) = (!isGrowing, 0);
    }
}
