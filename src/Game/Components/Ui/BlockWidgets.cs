using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>On a widget of the lobby: the block beside which it lies, and on which its buttons act.</summary>
public sealed class TargetBlockComponent : BaseComponent
{
    public AliveEntity TowerBlock;
}

/// <summary>On the widget that sells weapons for a block: the button of which it has one for each.</summary>
public sealed class BuyWeaponButtonPrefabComponent : BaseComponent
{
    public ActorContainer ActorContainer = null!;
}

/// <summary>On a block: the lobby has, or is about to have, the widget that sells weapons for it.</summary>
public sealed class AlreadyHaveWeaponUITagComponent : BaseComponent;

/// <summary>On a block: the same for the widget that upgrades it.</summary>
public sealed class AlreadyHaveBlockUpgradeUITagComponent : BaseComponent;

/// <summary>On a weapon: the same for the widget that upgrades it.</summary>
public sealed class AlreadyHaveWeaponUpgradeUITagComponent : BaseComponent;
