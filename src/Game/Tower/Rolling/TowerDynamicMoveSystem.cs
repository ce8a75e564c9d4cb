using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Moves the tower by the velocity of its body, so that bodies in the way are pushed along")]
public sealed class TowerDynamicMoveSystem : TowerMoveSystem
{
    private Body? rigidbody2D;

    public override void InitSystem() => rigidbody2D = Actor!.SceneObject.Get<Body>();

    public override void Reset()
    {
        Move(Vector2.Zero);
        rigidbody2D = null;
    }

    protected override void Move(Vector2 velocity)
    {
        if (rigidbody2D is not null)
            rigidbody2D.Velocity = velocity;
    }
}
