using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Completes when the game in this world has reached the state with this identifier.</summary>
public struct WaitForStateJob(World world, int state) : IZeltJob
{
    public World World = world;
    public int State = state;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => World.GetSingleComponent<GameStateComponent>()?.CurrentState == State;
}
