using ZeltFramework.Core;

namespace Game.Tests.Core;

/// <summary>A world without a scene engine. <see cref="Frame"/> updates it as the game controller does.</summary>
public sealed class TestGame : IDisposable
{
    private readonly EntityManager manager = new(1);

    public World World => EntityManager.Default;

    public GlobalUpdateSystem Loop => World.GlobalUpdateSystem;

    public void Frame(float deltaTime = 0)
    {
        Loop.Update();
        Loop.UpdateDelta(deltaTime);
        Loop.LateUpdate();
        Loop.PreFinishUpdate?.Invoke();
        Loop.FinishUpdate?.Invoke();
    }

    public void Dispose() => manager.Dispose();
}
