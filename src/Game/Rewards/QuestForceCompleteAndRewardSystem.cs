using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Quests", "Rewards",
    "Completes its quest when somebody says so, and pays the quest's rewards. The quest's predicates can refuse it.")]
public sealed class QuestForceCompleteAndRewardSystem : BaseSystem, IReactCommand<ForceCompleteQuestCommand>
{
    [Required] public PredicatesComponent Predicates = null!;
    [Required] public RewardsLocalHolderComponent RewardsLocal = null!;

    /// <summary>Whoever counts to the goal may pass it more than once before the quest is gone.</summary>
    private bool isPaid;

    public override void InitSystem()
    {
    }

    public void CommandReact(ForceCompleteQuestCommand command)
    {
        if (isPaid || !Predicates.IsReady(Owner))
            return;

        isPaid = true;
        RewardsLocal.ExecuteRewards(command.From, command.To);
        Owner.World.Command(new QuestCompleteGlobalCommand { Quest = Owner });
    }
}
