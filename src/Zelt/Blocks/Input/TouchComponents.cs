using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Player", "GameLogic", "The place in the world that the player's finger aims at")]
public sealed class PlayerTouchPositionComponent : BaseComponent, IWorldSingleComponent
{
    public Vector3 TouchPosition;
}

[Documentation("Player", "The part of the world in which a touch begins to aim; only its lower and upper edge count")]
public sealed class TouchBoundsComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public Bounds TouchBounds;
}
