using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Projectiles", "Physics", "Moves the entity straight ahead, in the direction of its rotation")]
public sealed class MoveForwardRigidBodySystem : BaseSystem, IHaveActor, IReactCommand<DiffCounterCommand<float>>
{
    [Required] public MoveSpeedComponent MoveSpeedComponent = null!;

    private Body? body;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        body = Actor!.SceneObject.Get<Body>();
        Fly();
    }

    public void CommandReact(DiffCounterCommand<float> command)
    {
        if (command.Id == CounterIdentifierContainerMap.MoveSpeed)
            Fly();
    }

    public override void Dispose()
    {
        base.Dispose();
        body = null;
    }

    private void Fly()
    {
        if (body is null)
            return;

        var ahead = Vector3.Transform(Vector3.UnitX, body.Host.Rotation);
        body.Velocity = ahead.AsVector2() * MoveSpeedComponent.Value;
    }
}
