using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class WeaponTagComponent : BaseComponent
{
    public WeaponIdentifier identifier = null!;

    /// <summary>The kind of weapon; its template has the same number.</summary>
    public int WeaponId => identifier.Id;
}
