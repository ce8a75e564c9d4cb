using Commands;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Each reward is an entity of its own, which is destroyed with this component.</remarks>
[Documentation("Resources", "Rewards", "The rewards that a quest pays when it is completed")]
public sealed class RewardsLocalHolderComponent : BaseComponent, IDisposable
{
    public EntityContainer[] Rewards = [];

    private readonly List<Entity> rewards = [];

    public override void Init() => Array.ForEach(Rewards, AddReward);

    public void AddReward(EntityContainer reward) => rewards.Add(reward.GetEntity().Init());

    /// <summary>Pays all rewards, and shows them flying from the owner to the target.</summary>
    public void ExecuteRewards(Entity? owner, Entity? target)
    {
        foreach (var reward in rewards)
            reward.Command(new ExecuteReward { Owner = owner, Target = target });
    }

    public void Dispose()
    {
        foreach (var reward in rewards)
            reward.ZeltDestroyEndOfFrame();
        rewards.Clear();
    }
}
