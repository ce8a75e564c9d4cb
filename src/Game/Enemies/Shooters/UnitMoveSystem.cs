using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Character", "Pushes a unit to the left, harder the slower it is, and brakes it when it is too fast")]
public sealed class UnitMoveSystem : ViewPartSystem<Body>, IFixedUpdatable, IReactCommand<SetMoveCommand>
{
    private const float MostLack = 100;
    private const float AccelerationMultiplier = 0.5f;

    [Required] public MoveSpeedComponent MoveSpeedComponent = null!;
    [Required] public MaxMoveSpeedComponent MaxMoveSpeedComponent = null!;
    [Required] public MoveForceComponent MoveForceComponent = null!;

    private bool isMoving;

    public void CommandReact(SetMoveCommand command) => isMoving = command.Move;

    public void FixedUpdateLocal()
    {
        if (part is null || ViewReadyTagComponent.IsAwaited(Owner) || !Owner.IsAliveAndNotDead())
            return;

        if (Owner.ContainsMask<StoppedForAttackTagComponent>())
            part.Velocity = part.Velocity with { X = 0 };
        else if (isMoving)
            Push(part);
    }

    public override void Reset()
    {
        if (part is not null)
            part.Velocity = Vector2.Zero;
        base.Reset();
    }

    private void Push(Body body)
    {
        var (speed, force) = (MoveSpeedComponent.Value, MoveForceComponent.Value);
        var excess = -body.Velocity.X - speed;
        if (excess > 0)
        {
            body.AddImpulse(new Vector2(force * excess, 0));
            return;
        }

        var lack = MathF.Min(-excess, MostLack);
        body.AddForce(body.Mass * new Vector2(-force - lack * lack * AccelerationMultiplier, force * speed / MaxMoveSpeedComponent.Value));
    }
}
