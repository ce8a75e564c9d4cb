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
/// A gun that aims steeply would hide the one on the next storey, so it is drawn smaller then. Shots start at the muzzle that is seen.
/// </remarks>
[Documentation("Weapon", "The part of a weapon that turns when it aims")]
public sealed class WeaponRotatorMonoComponent : Script
{
    /// <summary>How much of its size the picture keeps when the weapon aims straight up or down.</summary>
    [Stored] private float sizeWhenUpright = 1;

    public void Show()
    {
        if (sizeWhenUpright == 1)
            return;

        var steepness = Host.Right.Y * Host.Right.Y;
        Host.Shift = Matrix3x2.CreateScale(float.Lerp(1, sizeWhenUpright, steepness), Host.Position.AsVector2());
    }

    protected override void LateUpdate() => Show();
}

[Documentation("Weapon", "Where a view carries its weapon")]
public sealed class WeaponHolderMonoComponent : Script;
