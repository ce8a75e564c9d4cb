using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The place in the world that the player's finger aims at.</summary>
public sealed class PlayerTouchPositionComponent : BaseComponent, IWorldSingleComponent
{
    public Vector3 TouchPosition;
}

/// <summary>The part of the world in which a touch begins to aim.</summary>
public sealed class TouchBoundsComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public Bounds TouchBounds;
}
