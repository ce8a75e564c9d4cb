using System.Numerics;
using Helpers;
using SceneEngine;

namespace Components;

/// <summary>Lets its object come into its place whenever it is shown: out of nothing, from another size or from elsewhere. The game's pause does not stop it.</summary>
public sealed class Entrance : Script
{
    [Stored] private bool fades = false;

    /// <summary>The size at the start, as a part of the right one.</summary>
    [Stored] private float scale = 1;

    /// <summary>Where it starts, seen from its place.</summary>
    [Stored] private Vector2 offset = default;

    /// <summary>Seconds, as the other times.</summary>
    [Stored] private float delay = 0;

    [Stored] private float duration = 0.25f;
    [Stored] private Ease ease = Ease.OutBack;

    private Vector3 place;
    private Vector3 size;

    protected override void Awake() => (place, size) = (Host.LocalPosition, Host.LocalScale);

    protected override void OnEnable()
    {
        if (fades)
            Run(Host.GetOrAddMonoComponent<CanvasGroup>().TweenAlpha(1, duration, from: 0)).Eased(Ease.Linear);
        if (scale != 1)
            Run(Host.TweenScale(size, duration, size * scale));
        if (offset != default)
            Run(Host.TweenLocalPosition(place, duration, place + new Vector3(offset, 0)));
    }

    private Tween Run(Tween tween) => tween.Eased(ease).Delayed(delay).InRealTime();
}
