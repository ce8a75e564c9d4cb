using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Moves the tower by setting its position, whatever stands in the way")]
public sealed class TowerKinematicMoveSystem : TowerMoveSystem
{
    public override void Reset() => isMoving = false;

    protected override void Move(Vector2 velocity)
    {
        if (velocity == Vector2.Zero)
            return;

        var tower = Owner.GetTransform();
        tower.Position = (tower.Position + new Vector3(velocity * Clock.FrameLength, 0)) with { Z = 0 };
    }
}
