using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Stands still as long as the tower is in range.</summary>
public sealed class MeduzaMoveSystem : BaseSystem, IUpdatable
{
    [Required] public AttackRangeComponent AttackRangeComponent = null!;

    public override void InitSystem()
    {
    }

    public void UpdateLocal()
    {
        if (!Owner.ContainsMask<ViewReadyTagComponent>())
            return;

        if (BaseRangeAttackSystem.IsTowerInRange(Owner, AttackRangeComponent.Value))
            Owner.GetOrAddComponent<StoppedForAttackTagComponent>();
        else
            Owner.RemoveComponent<StoppedForAttackTagComponent>();
    }
}
