using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>How near the hero is to his end. Whatever warns of it follows one heartbeat.</summary>
public static class HeroPeril
{
    /// <summary>The part of his health below which he is in peril.</summary>
    private const float Begin = 1 / 3f;

    /// <summary>What the first warning is worth, beside 1 for the last.</summary>
    private const float Least = 0.4f;

    private const double SecondsOfBeat = 0.9;

    /// <summary>0 while he is well, and as soon as the battle is decided; 1 at the very end.</summary>
    public static float Now => EntityManager.GetSingleComponent<BattleOutcomeComponent>() is { IsDecided: false }
        && EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner is { } hero ? Of(hero) : 0;

    /// <summary>From 0 to 1 and back.</summary>
    public static float Beat => (1 - (float)Math.Cos(GameEngine.Current.Clock.Now / SecondsOfBeat * Math.Tau)) / 2;

    /// <summary>What his health alone says.</summary>
    public static float Of(Entity hero)
    {
        if (!hero.TryGetComponent(out HealthComponent? health))
            return 0;

        var left = health.Value / health.CalculatedMaxValue;
        return left < Begin ? float.Lerp(1, Least, Math.Max(left, 0) / Begin) : 0;
    }
}
