using System.Numerics;
using ZeltFramework.Core;

namespace Components;

/// <summary>On an ultimate attack that sweeps along the road: where it is by now.</summary>
public abstract class AttackPointComponent : BaseComponent
{
    [NonSerialized] public Vector3 AttackPoint;
}

public sealed class CurrentLaserAttackPointComponent : AttackPointComponent;

public sealed class CurrentPlasmaAttackPointComponent : AttackPointComponent;
