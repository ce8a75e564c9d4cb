using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Purchases", "The place in the world where a dropped block is sold")]
public sealed class SellAreaInfoComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public Bounds SellBounds;

    public bool IsInside(Vector2 point) => SellBounds.Contains(new Vector3(point, 0));
}
