using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Character", "Physics", "What an enemy's body is like when it enters the road")]
public sealed class Rigidbody2DDefaultSettingsComponent : BaseComponent
{
    public bool IsKinematic = true;
}

[Documentation("Character", "Enemy", "Between which speeds chance chooses one")]
public sealed class RandomMoveSpeedComponent : BaseComponent
{
    [Stored] private float baseValue = 1;
    [Stored] private Range randomRange = default;

    /// <summary>A new random speed at each call.</summary>
    public float GetRandomSpeed() => baseValue + GameEngine.Current.Chance.Between(randomRange.Min, randomRange.Max);
}
