using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Projectiles", "Weapon", "The template of the projectile that the entity shoots")]
public sealed class ProjectileHolderComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ZeltFramework.Engine.ActorContainer Projectile = null!;
}
