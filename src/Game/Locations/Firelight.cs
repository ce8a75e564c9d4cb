using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Belongs to a land in whose darkness fire lights up the road.</summary>
public sealed class DarkRoad : Script;

/// <summary>The light that a fire throws on a <see cref="DarkRoad"/> below it. Elsewhere nobody sees it.</summary>
public sealed class Firelight : Script
{
    /// <summary>Units above the road from which a fire no longer lights it.</summary>
    private const float Reach = 2.6f;

    /// <summary>Slow enough that no light flickers, however often a gun fires.</summary>
    private const float SecondsToRise = 0.1f, SecondsToFade = 0.7f;

    [Stored] private Renderer fire = null!;

    /// <summary>The height of the road in the world.</summary>
    [Stored] private float road = 0;

    /// <summary>How far the light reaches on each side of the fire, in units.</summary>
    [Stored] private float width = 1.6f;

    private SpriteRenderer picture = null!;
    private float ownWidth, closeness;

    /// <summary>From 0, when it has faded, to 1.</summary>
    private float light;

    private bool isDark;

    protected override void Awake()
    {
        picture = Host.Get<SpriteRenderer>()!;
        ownWidth = picture.Size.X;
    }

    protected override void OnEnable() => Shine(0);

    protected override void LateUpdate()
    {
        var burns = fire.IsRunning && fire.Alpha > 0 && fire.Bounds.Size.X > 0;
        if (!burns && light == 0)
            return;

        if (light == 0)
            isDark = EntityManager.GetSingleComponent<LocationBackgroundViewProviderComponent>()?.View?.GetInTree<DarkRoad>() is not null;
        if (burns && isDark)
            Follow(fire.Bounds);
        Shine(Math.Clamp(light + Engine.Clock.Delta / (burns ? SecondsToRise : -SecondsToFade), 0, 1));
    }

    private void Follow(Bounds flames)
    {
        closeness = Math.Clamp(1 - (flames.Min.Y - road) / Reach, 0, 1);
        Host.Position = new Vector3(flames.Center.X, road, 0);
        Host.LocalScale = new Vector3((flames.Size.X + 2 * width) / ownWidth, 1, 1);
    }

    private void Shine(float light)
    {
        this.light = light;
        picture.Alpha = isDark ? light * closeness : 0;
    }
}
