using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>When no location can be loaded, the game goes no further: a battle without a road would be won at once.</remarks>
[Documentation("GameState", "Location", "Loads the location that the player has reached, and puts up its scenery")]
public sealed class LoadLocationSystem : BaseGameStateSystem
{
    [Single] public LocationInfoComponent LocationInfoComponent = null!;
    [Single] public CurrentLocationConfigProviderComponent CurrentLocationConfigProviderComponent = null!;
    [Single] private PlayerProgressComponent playerProgressComponent = null!;
    [Single] private LocationBackgroundViewProviderComponent currentBackgroundProvider = null!;

    protected override int State => GameStateIdentifierMap.LoadLocationState;

    protected override void ProcessState(int from, int to) => GameEngine.Current.MainThread.Forget(LoadLocation(Visit));

    private async Task LoadLocation(int visit)
    {
        GameEngine.Current.Wardrobe.Dress = LocationInfoComponent.GetDress(playerProgressComponent.Value);
        var config = await LocationInfoComponent.GetLocationConfigContainer(playerProgressComponent.Value);
        var assets = EntityManager.GetSingleSystem<AssetService>()!;
        var background = await assets.GetAssetInstance(config.ParallaxView);
        if (visit != Visit)
        {
            // A reset has ended this state while the location was loaded.
            background.Destroy();
            return;
        }

        // Releases the drawings of comic and map. Those of the land and its guns are kept even while a window covers them.
        assets.UnloadUnusedResources();
        GameEngine.Current.MainThread.Forget(LocationInfoComponent.LoadDrawings(playerProgressComponent.Value));
        if (GameEngine.Current.Wardrobe.AnyDrawing is { } gun)
            GameEngine.Current.MainThread.Forget(assets.GetAsset(gun));

        CurrentLocationConfigProviderComponent.LocationConfig = config;
        // Normally the reset after a battle has removed the old scenery, but the game can come here without one.
        currentBackgroundProvider.View?.Get<Actor>()?.Entity?.ZeltDestroy();
        background.Get<Actor>()!.InitWithContainer();
        currentBackgroundProvider.View = background;

        Tell(new LocationLoadFinishedCommand());
        EndState();
    }
}
