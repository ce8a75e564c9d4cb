using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Weapon", "Upgrade", "On the button that upgrades a weapon: the upgrade for each kind of weapon")]
public sealed class WeaponUpgradeIdHolderComponent : BaseComponent
{
    /// <summary>If the document leaves this out, it is filled from each gun's <see cref="WeaponOfferComponent"/>.</summary>
    [Stored] private WeaponIdToUpgradeId[] weaponIdToUpgradeIds = [];

    public override void Init()
    {
        if (weaponIdToUpgradeIds is [])
        {
            weaponIdToUpgradeIds =
                [.. WeaponOfferComponent.Guns.Select(gun => new WeaponIdToUpgradeId { WeaponId = gun.Kind(), UpgradeId = gun.Offer().UpgradeId })];
        }
    }

    public bool TryGetUpgradeId(int weaponId, out int upgradeId)
    {
        var found = Array.Find(weaponIdToUpgradeIds, pair => pair.WeaponId.Id == weaponId);
        upgradeId = found?.UpgradeId.Id ?? 0;
        return found is not null;
    }
}

public sealed class WeaponIdToUpgradeId
{
    public WeaponIdentifier WeaponId = null!;
    public UpgradeIdentifier UpgradeId = null!;
}

[Documentation("Weapon", "Visual",
    "The template that belongs to each level of a weapon; no system reads it, WeaponViewReferenceGameObjectComponent does the work")]
public sealed class WeaponUpgradeVisualHolderComponent : BaseComponent
{
    [Stored] private LevelToActorContainer[] levelToActorContainers = [];

    public bool TryGetActorContainer(int level, [NotNullWhen(true)] out ActorContainer? container)
    {
        container = Array.Find(levelToActorContainers, pair => pair.Level == level)?.ActorContainer;
        return container is not null;
    }
}

public sealed class LevelToActorContainer
{
    public int Level;
    public ActorContainer ActorContainer = null!;
}
