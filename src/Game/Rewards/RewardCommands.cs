using ZeltFramework.Core;

namespace Commands;

/// <summary>
/// Pays a reward, which is seen flying from the owner to the target. If one of them is null or destroyed, the entity that receives this
/// command takes its place.
/// </summary>
public struct ExecuteReward : ICommand
{
    public Entity? Owner;
    public Entity? Target;
}

[Documentation("Resources", "Rewards", "Adds to the player's counter and shows the reward on its way from one entity to the other")]
public struct GlobalResourceRewardCommand : IGlobalCommand
{
    public AliveEntity From;
    public AliveEntity To;
    public int CounterID;
    public int DrawRule;
    public int Amount;
}

[Documentation("DrawRule", "Resources", "Shows a reward on its way")]
public struct DrawGlobalResourceRewardCommand : ICommand
{
    public GlobalResourceRewardCommand GlobalResourceRewardCommand;
    public int PreviousValue;
    public int CurrentValue;
}

[Documentation("Resources", "Rewards", "Pays one reward")]
public interface IRewardSystem : IReactCommand<ExecuteReward>;
