using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Between two battles the player finds everything from here.</summary>
public sealed class LobbyUISystem : BaseSystem, IHaveActor, IReactGlobalCommand<TowerBlockCountUpdatedCommand>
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
        DrawBlocksUI();
    }

    public void CommandGlobalReact(TowerBlockCountUpdatedCommand command) => DrawBlocksUI();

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

    /// <summary>Beside each block that can carry a weapon and has none lies a widget that sells them.</summary>
    private void DrawBlocksUI()
    {
        if (lobbyUIMonoComponent is null || TowerBlocksHolderComponent.Of(Owner.World) is not { } tower)
            return;

        foreach (var block in tower.Blocks.ToArray())
        {
            if (block.IsAlive && block.Entity.TryGetComponent(out CurrentWeaponComponent? current) && !current.Weapon.IsAlive)
                GameEngine.Current.MainThread.Forget(
                    Place<AlreadyHaveWeaponUITagComponent>(lobbyUIMonoComponent.BuyButtonsActorContainer, block, UIPointIdentifierMap.Right));
        }
    }

    /// <summary>Puts a widget beside the block, unless there is one of its kind.</summary>
    /// <typeparam name="T">Says on the block that it has one. It comes first, so that none is made twice.</typeparam>
    private async Task Place<T>(ActorContainer widget, AliveEntity block, int uiPoint) where T : BaseComponent, new()
    {
        if (block.Entity!.ContainsMask<T>() || !BlockWidgetSystem.TryGetPlace(block.Entity, uiPoint, out var place))
            return;

        block.Entity.AddComponent<T>();
        try
        {
            var actor = await widget.GetActor(position: place, transform: Actor!.SceneObject);
            actor.GetOrAddZeltComponent<TargetBlockComponent>().TowerBlock = block;
            actor.InitEntity();
        }
        catch
        {
            if (block.IsAlive)
                block.Entity.RemoveComponent<T>();
            throw;
        }
    }
}
