using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("GameLogic", "A random delay between two numbers of seconds")]
public sealed class RandomDelayComponent : BaseComponent
{
    [Stored] private Range delayRange = new() { Min = 0.2f, Max = 0.05f };

    public float GetRandomDelay() => GameEngine.Current.Chance.Between(delayRange.Min, delayRange.Max);
}
