using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Pays what the entity has to give whenever it is told to")]
public sealed class ResourceDropRewardSystem : BaseSystem, IRewardSystem
{
    [Required] public ResourceDropRewardComponent ResourceDropRewardComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(ExecuteReward command) =>
        ResourceDropRewardComponent.RewardDrops.Pay(From(command.Owner), From(command.Target));

    /// <summary>The wanted entity, or the reward itself if that entity is missing or gone: the reward is paid in any case.</summary>
    private Entity From(Entity? wanted) => wanted.IsAlive() ? wanted : Owner;
}
