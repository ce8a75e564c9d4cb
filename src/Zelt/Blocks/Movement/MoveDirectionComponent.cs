using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Character", "The direction in which the entity moves. A longer vector makes it faster.")]
public sealed class MoveDirectionComponent : BaseComponent
{
    [Stored] private Vector2 direction = default;

    public Vector2 Direction => direction;
}
