using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Empty, since the game starts with its first state.</summary>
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
