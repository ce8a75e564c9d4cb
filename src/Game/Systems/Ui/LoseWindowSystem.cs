using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>The player gets the gold of the lost battle when they leave this window.</summary>
public sealed class LoseWindowSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (Actor!.SceneObject.Get<LoseWindowMonoComponent>() is not { } view)
            return;

        view.CoinsCollectedText.Text = $"{CollectedGold}";
        view.NextButton.Clicked += NextButtonReact;
    }

    public void NextButtonReact()
    {
        EntityManager.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(CollectedGold);
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.BattleWindow_UIIdentifier });
        EntityManager.Command(new EndGameStateCommand(GameStateIdentifierMap.LoseState));
        EntityManager.Command(new HideUICommand { UIViewType = Owner.GetComponent<UITagComponent>().ViewType.Id });
        EntityManager.Command(new SaveCommand());
    }

    private static int CollectedGold => EntityManager.GetSingleComponent<CollectedGoldComponent>()!.Value;
}
