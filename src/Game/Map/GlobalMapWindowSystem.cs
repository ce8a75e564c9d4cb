using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Global", "Shows the map, with the journey to the next location after a won battle")]
public sealed class GlobalMapWindowSystem : BaseSystem, IHaveActor
{
    private const int IslandsOfJourney = 5;

    private GlobalMapMonoComponent globalMapMonoComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (Actor!.SceneObject.Get<GlobalMapMonoComponent>() is not { } map)
            return;

        globalMapMonoComponent = map;
        var isJourney = EntityManager.GetSingleComponent<GameStateComponent>()!.CurrentState == GameStateIdentifierMap.GlobalMapState;
        GameEngine.Current.MainThread.Forget(isJourney ? Travel() : ShowMap());
    }

    public void BackButtonClickReact() => Owner.GetComponent<UITagComponent>().Hide();

    private async Task Travel()
    {
        var progress = EntityManager.GetSingleComponent<PlayerProgressComponent>()!.Value;
        await globalMapMonoComponent.InitForAnimation(Math.Max(progress - 1, 0), IslandsOfJourney);
        await GameEngine.Current.MainThread.Seconds(0.5f);
        if (globalMapMonoComponent.Host.Exists)
            globalMapMonoComponent.PlayTravelAnimation();
    }

    private async Task ShowMap()
    {
        await globalMapMonoComponent.Init();
        globalMapMonoComponent.BackButton.Clicked += BackButtonClickReact;
    }
}
