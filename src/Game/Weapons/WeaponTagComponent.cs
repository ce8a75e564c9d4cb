using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Weapon", "Which kind of weapon the entity is")]
public sealed class WeaponTagComponent : BaseComponent
{
    public WeaponIdentifier? identifier;

    /// <summary>The kind of weapon, which is also the identifier of its template. The hero's guns are of no kind and have 0.</summary>
    public int WeaponId => identifier?.Id ?? 0;
}
