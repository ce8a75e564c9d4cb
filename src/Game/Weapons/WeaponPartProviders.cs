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

    public void LookAt(Vector3 place)
    {
        var way = place - Get.Host.Position;
        Get.Host.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }
}

[Documentation("Provider", "Weapon", "On a block or the hero: where the weapon is mounted")]
public sealed class WeaponHolderProviderComponent : WeaponPartProviderComponent<WeaponHolderMonoComponent>
{
    public WeaponHolderMonoComponent Holder => Get;
}

[Documentation("Weapon", "The part of a weapon that turns when it aims")]
public sealed class WeaponRotatorMonoComponent : Script;

[Documentation("Weapon", "Where a view carries its weapon")]
public sealed class WeaponHolderMonoComponent : Script;
