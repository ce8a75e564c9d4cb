using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Loads the location that the player has reached, and puts up its scenery.</summary>
public sealed class LoadLocationSystem : BaseGameStateSystem
{
    [Single] public LocationInfoComponent LocationInfoComponent = null!;
    [Single] public CurrentLocationConfigProviderComponent CurrentLocationConfigProviderComponent = null!;
    [Single] private PlayerProgressComponent playerProgressComponent = null!;
    [Single] private LocationBackgroundViewProviderComponent currentBackgroundProvider = null!;

    protected override int State => GameStateIdentifierMap.LoadLocationState;

    protected override void ProcessState(int from, int to) => Engine.Current.MainThread.Forget(Load());

    private async Task Load()
    {
        try
        {
            await LoadLocation();
        }
        catch (Exception exception)
        {
            // A battle before a poor background is still a game; a loading screen that never ends is none.
            ZeltDebug.LogError($"location {playerProgressComponent.Value} is not complete: {exception}");
        }

        EntityManager.Command(new LocationLoadFinishedCommand());
        EndState();
    }

    private async Task LoadLocation()
    {
        // The reset after a battle has done it, unless somebody came here another way.
        currentBackgroundProvider.View?.Get<Actor>()?.Entity?.ZeltDestroy();
        currentBackgroundProvider.View = null;

        var config = await LocationInfoComponent.GetLocationConfigContainer(playerProgressComponent.Value);
        CurrentLocationConfigProviderComponent.LocationConfig = config;

        var background = await EntityManager.GetSingleSystem<AssetService>()!.GetAssetInstance(config.ParallaxView);
        background.Get<Actor>()!.InitWithContainer(Owner.World);
        currentBackgroundProvider.View = background;
    }
}
