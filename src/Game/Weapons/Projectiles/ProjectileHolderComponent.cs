using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Projectiles", "Weapon", "What an enemy shoots")]
public sealed class ProjectileHolderComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ZeltFramework.Engine.ActorContainer Projectile = null!;
}
