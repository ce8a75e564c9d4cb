using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Character", "Physics", "Whether an enemy's body is kinematic when the enemy spawns")]
public sealed class Rigidbody2DDefaultSettingsComponent : BaseComponent
{
    public bool IsKinematic = true;
}

[Documentation("Character", "Enemy", "The range from which a random speed is chosen")]
public sealed class RandomMoveSpeedComponent : BaseComponent
{
    [Stored] private float baseValue = 1;
    [Stored] private Range randomRange = default;

    /// <summary>A new random speed at each call.</summary>
    public float GetRandomSpeed() => baseValue + GameEngine.Current.Chance.Between(randomRange.Min, randomRange.Max);
}
