using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Shows the player what the lost battle brought")]
public sealed class LoseWindowSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (Actor!.SceneObject.Get<LoseWindowMonoComponent>() is not { } view)
            return;

        view.CoinsCollectedText.Text = $"{EntityManager.GetSingleComponent<CollectedGoldComponent>()!.Value}";
        view.NextButton.Clicked += NextButtonReact;
    }

    public void NextButtonReact()
    {
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.BattleWindow_UIIdentifier });
        EntityManager.Command(new EndGameStateCommand(GameStateIdentifierMap.LoseState));
        EntityManager.Command(new HideUICommand { UIViewType = Owner.GetComponent<UITagComponent>().ViewType.Id });
    }
}
