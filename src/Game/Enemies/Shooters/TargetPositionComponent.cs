using System.Numerics;
using ZeltFramework.Core;

namespace Components;

[Documentation("Movement", "Where the entity flies to")]
public sealed class TargetPositionComponent : BaseComponent
{
    [NonSerialized] public Vector3 Position;
}
