using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "The window of a lost battle: shows the collected gold")]
public sealed class LoseWindowSystem : BaseSystem, IHaveActor, IUpdatable
{
    [Single] public CollectedGoldComponent CollectedGoldComponent = null!;

    private LoseWindowMonoComponent? view;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        view = Actor!.SceneObject.Get<LoseWindowMonoComponent>();
        if (view is not null)
            view.NextButton.Clicked += NextButtonReact;
    }

    /// <summary>Updates the gold in every frame: the last coins may arrive when the window is already open.</summary>
    public void UpdateLocal() => view?.CoinsCollectedText.WriteNumber(CollectedGoldComponent.Value, static number => $"{number:0}");

    public void NextButtonReact()
    {
        view = null; // the gold is cleared while the window is still fading out
        EntityManager.Command(new SaveCommand());
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.BattleWindow_UIIdentifier });
        EntityManager.Command(new EndGameStateCommand(GameStateIdentifierMap.LoseState));
        Owner.GetComponent<UITagComponent>().Hide();
    }
}
