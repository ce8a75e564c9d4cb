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
        Get.Show();
    }
}

[Documentation("Provider", "Weapon", "On a block or the hero: where the weapon is mounted")]
public sealed class WeaponHolderProviderComponent : WeaponPartProviderComponent<WeaponHolderMonoComponent>
{
    public WeaponHolderMonoComponent Holder => Get;
}

/// <remarks>
/// Guns on neighbouring storeys would hide each other when they aim steeply, so their picture turns less than they do. Shots start at the
/// muzzle that is seen and hit what the gun really aims at.
/// </remarks>
[Documentation("Weapon", "The part of a weapon that turns when it aims")]
public sealed class WeaponRotatorMonoComponent : Script
{
    /// <summary>The picture stays below this angle to the road, in degrees. Without it, the picture turns as far as the weapon.</summary>
    [Stored] private float steepest = 0;

    public void Show()
    {
        if (steepest == 0)
            return;

        var (barrel, limit) = (Host.Right, float.DegreesToRadians(steepest));
        var angle = MathF.Atan2(barrel.Y, barrel.X);
        Host.Shift = Matrix3x2.CreateRotation(limit * MathF.Tanh(angle / limit) - angle, Host.Position.AsVector2());
    }

    protected override void LateUpdate() => Show();
}

[Documentation("Weapon", "Where a view carries its weapon")]
public sealed class WeaponHolderMonoComponent : Script;
