using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class WeaponTagComponent : BaseComponent
{
    [Stored] private WeaponIdentifier identifier = null!;

    /// <summary>The kind of weapon; its template has the same number.</summary>
    public int WeaponId => identifier.Id;
}
