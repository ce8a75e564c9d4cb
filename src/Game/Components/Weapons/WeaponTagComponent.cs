using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class WeaponTagComponent : BaseComponent
{
    public WeaponIdentifier? identifier;

    /// <summary>The kind of weapon; its template has the same number. The hero's guns are of no kind and have 0.</summary>
    public int WeaponId => identifier?.Id ?? 0;
}

/// <summary>The gun has its line of light.</summary>
public sealed class AlreadyHaveLaserFxTagComponent : BaseComponent;
