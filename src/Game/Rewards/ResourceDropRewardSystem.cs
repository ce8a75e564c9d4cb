using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Pays the entity's rewards at each ExecuteReward command")]
public sealed class ResourceDropRewardSystem : BaseSystem, IRewardSystem
{
    [Required] public ResourceDropRewardComponent ResourceDropRewardComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(ExecuteReward command) =>
        ResourceDropRewardComponent.RewardDrops.Pay(From(command.Owner), From(command.Target));

    /// <summary>The wanted entity or, if that is missing or gone, this system's own: the reward is paid in any case.</summary>
    private Entity From(Entity? wanted) => wanted.IsAlive() ? wanted : Owner;
}
