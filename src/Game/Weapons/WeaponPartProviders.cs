using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Gives systems a part of the entity's object that has to do with weapons, and turns it back to its rotation at rest.</summary>
public abstract class WeaponPartProviderComponent<T> : BaseProviderComponent<T> where T : Script
{
    public override void Init()
    {
        SetGet();
        if (Get is not null)
            Get.Host.Rotation = Quaternion.Identity;
    }

    /// <summary>Keeps the part, which stays when a weapon changes its view.</summary>
    public override void Reset()
    {
    }
}

[Documentation("Provider", "Weapon", "On a weapon: the part that turns when the weapon aims")]
public sealed class WeaponRotatorProviderComponent : WeaponPartProviderComponent<WeaponRotatorMonoComponent>
{
    public WeaponRotatorMonoComponent WeaponRotator => Get;
}

[Documentation("Provider", "Weapon", "On a block or the hero: where the weapon is mounted")]
public sealed class WeaponHolderProviderComponent : WeaponPartProviderComponent<WeaponHolderMonoComponent>
{
    public WeaponHolderMonoComponent Holder => Get;
}

[Documentation("Weapon", "Where a view carries its weapon")]
public sealed class WeaponHolderMonoComponent : Script;
