using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

public sealed class LobbyUIMonoComponent : Script
{
    [Stored] private Button startButton = null!;
    [Stored] private ActorContainer buyButtonsActorContainer = null!;
    [Stored] private ActorContainer blockUpgradeButtonContainer = null!;
    [Stored] private ActorContainer weaponUpgradeButtonContainer = null!;
    [Stored] private ButtonWithTextMonoComponent globalMapButton = null!;
    [Stored] private ToggleMenuMonoComponent toggleMenuMonoComponent = null!;

    public Button StartButton => startButton;

    /// <summary>The widget beside a block without a weapon.</summary>
    public ActorContainer BuyButtonsActorContainer => buyButtonsActorContainer;

    public ActorContainer BlockUpgradeButtonContainer => blockUpgradeButtonContainer;

    public ActorContainer WeaponUpgradeButtonContainer => weaponUpgradeButtonContainer;

    public ButtonWithTextMonoComponent GlobalMapButton => globalMapButton;

    public ToggleMenuMonoComponent ToggleMenuMonoComponent => toggleMenuMonoComponent;
}
