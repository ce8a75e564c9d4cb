using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Between two battles the player finds everything from here.</summary>
public sealed class LobbyUISystem : BaseSystem, IHaveActor
{
    private LobbyUIMonoComponent? lobbyUIMonoComponent;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        lobbyUIMonoComponent = Actor!.SceneObject.Get<LobbyUIMonoComponent>();
        if (lobbyUIMonoComponent is null)
            return;

        lobbyUIMonoComponent.StartButton.Clicked += StartBattle;
        lobbyUIMonoComponent.GlobalMapButton.Button.Clicked += ShowGlobalMap;
        lobbyUIMonoComponent.SettingsButton.Clicked += ShowSettings;
        GameEngine.Current.MainThread.Forget(ShowLocation(lobbyUIMonoComponent.GlobalMapButton.Text));
        InitMenu(lobbyUIMonoComponent.ToggleMenuMonoComponent);
    }

    private static void StartBattle() => EntityManager.Command(new StartGameCommand());

    private static void ShowGlobalMap() => EntityManager.Command(new ShowUICommand { UIViewType = UIIdentifierMap.GlobalMapWindow_UIIdentifier });

    private static void ShowSettings() => EntityManager.Command(new ShowUICommand { UIViewType = UIIdentifierMap.SettingsWindow_UIIdentifier });

    private static async Task ShowLocation(Label text)
    {
        var progress = EntityManager.GetSingleComponent<PlayerProgressComponent>()!.Value;
        var location = await EntityManager.GetSingleComponent<LocationInfoComponent>()!.GetLocationVisualConfig(progress);
        text.Text = $"{progress + 1}. {location.LocationName}";
    }

    private static void InitMenu(ToggleMenuMonoComponent menu)
    {
        menu.SectionSelected += menu.SelectSection;
        menu.LockSection(MenuSectionIdentifierMap.Shop);
        menu.LockSection(MenuSectionIdentifierMap.Weapon);
        menu.LockSection(MenuSectionIdentifierMap.Boss);
        menu.LockSection(MenuSectionIdentifierMap.Hero);
        menu.SelectSection(MenuSectionIdentifierMap.Battle);
    }
}
