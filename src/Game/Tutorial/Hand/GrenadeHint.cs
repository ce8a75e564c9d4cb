using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Until the player has thrown his first grenade, a pale one flies again and again to where it would burst.</summary>
public sealed class GrenadeHint : Script
{
    private const float SecondsToAppear = 0.3f, SecondsOfFlight = 0.7f, SecondsOfRound = 1.6f;

    /// <summary>Design pixels by which the way is bent upwards.</summary>
    private const float Bow = 110;

    [Stored] private CanvasGroup group = null!;
    [Stored] private Button button = null!;
    [Stored] private CanvasGroup grenade = null!;

    private float time;

    protected override void LateUpdate()
    {
        var isWanted = button.Interactable && EntityManager.GetSingleComponent<BattleOutcomeComponent>() is not { IsDecided: true }
            && EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>() is { ShowTutorial: true, IsGrenadeAbilityUsedFirstTime: false };
        group.Alpha = Math.Clamp(group.Alpha + (isWanted ? Engine.Clock.Delta : -Engine.Clock.Delta) / SecondsToAppear, 0, 1);
        if (group.Alpha > 0)
            Show();
        else
            time = 0;
    }

    private void Show()
    {
        var tower = EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner;
        var hero = EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner;
        if (tower?.GetComponent<GrenadeEndPointMonoComponentProviderComponent>().Get is not { } end
            || hero?.GetComponent<GrenadePlaceProviderComponent>().Get is not { } hand)
            return;

        time = (time + Engine.Clock.Delta) % SecondsOfRound;
        Vector2 from = ToScreen(hand.Host.Position), to = ToScreen(end.Burst);
        var way = Math.Min(1, time / SecondsOfFlight);
        grenade.Host.Position = new Vector3(Vector2.Lerp(from, to, way) + new Vector2(0, Bow * 4 * way * (1 - way)), 0);
        grenade.Host.Angles = new Vector3(0, 0, -300 * way);
        grenade.Alpha = way < 1 ? Math.Min(1, way * 5) : 0;
    }

    private Vector2 ToScreen(Vector3 place) => Engine.Camera.WorldToScreen(place.AsVector2());
}
