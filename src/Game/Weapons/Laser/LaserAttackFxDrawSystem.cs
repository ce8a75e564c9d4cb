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

    private bool isShow;
    private bool isGrowing;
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
        isShow = command.Show;
        currentVisualStyleId = command.VisualStyleId;
        if (!isShow)
            return;

        (isGrowing, currentPulseTime) = (true, 0);
        LaserLine.Get.SetLineThickness(LaserAnimationSettingsComponent.GetSettings(currentVisualStyleId).LaserThickness.Min);
    }

    public void UpdateLocal()
    {
        if (!isShow)
            return;

        var settings = LaserAnimationSettingsComponent.GetSettings(currentVisualStyleId);
        var (from, to) = isGrowing
            ? (settings.LaserThickness.Min, settings.LaserThickness.Max)
            : (settings.LaserThickness.Max, settings.LaserThickness.Min);
        currentPulseTime += GameEngine.Current.Clock.Delta;
        if (currentPulseTime < settings.PulseTime)
        {
            LaserLine.Get.SetLineThickness(float.Lerp(from, to, currentPulseTime / settings.PulseTime));
            return;
        }

        LaserLine.Get.SetLineThickness(to);
        (isGrowing, currentPulseTime) = (!isGrowing, 0);
    }
}
