using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>The game begins with its first state, so nothing is left to start here.</summary>
[BluePrint]
public sealed class StartSystem : BaseSystem, IStartSystem
{
    public override void InitSystem()
    {
    }

    public void StartGame()
    {
    }
}
