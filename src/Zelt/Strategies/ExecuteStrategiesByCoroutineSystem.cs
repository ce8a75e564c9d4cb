using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Strategy", "Zelt", "Runs the holder's graphs again and again, the first time one period after the entity's start")]
public sealed class ExecuteStrategiesByCoroutineSystem : BaseSystem, ICustomUpdatable
{
    [Required] public StrategiesForCoroutineUpdateHolder StrategiesForCoroutineUpdateHolder = null!;

    public float Interval => StrategiesForCoroutineUpdateHolder.UpdatePeriod;

    public override void InitSystem()
    {
    }

    public void UpdateCustom()
    {
        foreach (var strategy in StrategiesForCoroutineUpdateHolder.Strategies)
            strategy.Begin(Owner);
    }
}
