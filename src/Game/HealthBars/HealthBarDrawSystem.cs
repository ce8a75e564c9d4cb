using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("HealthBar", "Visual", "On a health bar: shows the values from the commands that it receives")]
public sealed class HealthBarDrawSystem : BaseSystem, IHaveActor, IReactCommand<RedrawBarCommand<float>>, IReactCommand<SetHPBarOrientationCommand>
{
    private HPBarMonoComponent hpBarMonoComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem() => hpBarMonoComponent = Actor!.SceneObject.Get<HPBarMonoComponent>()!;

    public void CommandReact(RedrawBarCommand<float> command)
    {
        hpBarMonoComponent.ShowValue(command.ShowValue);
        if (command.ShowValue)
            hpBarMonoComponent.SetValue(command.CurrentValue);
        hpBarMonoComponent.SetFillAmount(command.CurrentValue / command.MaxValue);
    }

    public void CommandReact(SetHPBarOrientationCommand command) =>
        Actor!.SceneObject.LocalRotation = Pose.FromDegrees(command.VerticalBar ? 90 : 0);
}
