using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>The gold is the player's as soon as they see it: many close the game here instead of leaving the window.</remarks>
[Documentation("UI", "Shows the player what the lost battle brought")]
public sealed class LoseWindowSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (Actor!.SceneObject.Get<LoseWindowMonoComponent>() is not { } view)
            return;

        var collectedGold = EntityManager.GetSingleComponent<CollectedGoldComponent>()!.Value;
        view.CoinsCollectedText.Text = $"{collectedGold}";
        view.NextButton.Clicked += NextButtonReact;
        EntityManager.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(collectedGold);
        EntityManager.Command(new SaveCommand());
    }

    public void NextButtonReact()
    {
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.BattleWindow_UIIdentifier });
        EntityManager.Command(new EndGameStateCommand(GameStateIdentifierMap.LoseState));
        EntityManager.Command(new HideUICommand { UIViewType = Owner.GetComponent<UITagComponent>().ViewType.Id });
    }
}
