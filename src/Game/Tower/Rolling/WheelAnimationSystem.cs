using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Animation", "Turns the tower's wheels by the distance that the tower has rolled")]
public sealed class WheelAnimationSystem : BaseSystem, IHaveActor, IUpdatable, IInitAfterView
{
    [Single] public GameStateComponent GameState = null!;

    private WheelMonoComponent[] wheels = [];
    private float lastPositionX;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        Actor!.TryGetComponents(out wheels);
        lastPositionX = Actor.SceneObject.ShownPosition.X;
    }

    public void InitAfterView() => InitSystem();

    public void Reset() => wheels = [];

    public void UpdateLocal()
    {
        var positionX = Actor!.SceneObject.ShownPosition.X;
        // Outside of a battle the tower is put to its place, and does not roll there.
        if (GameState.IsNeededState(GameStateIdentifierMap.BattleState, GameStateIdentifierMap.WinState))
        {
            foreach (var wheel in wheels)
                wheel.RotateWheel((lastPositionX - positionX) / wheel.Radius * (180 / MathF.PI));
        }

        lastPositionX = positionX;
    }

    public override void Dispose()
    {
        base.Dispose();
        Reset();
    }
}
