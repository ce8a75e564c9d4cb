using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Shows where a grenade would burst, as long as the player can throw one, and where one will: a ring on the road, as wide as what it hits.
/// It is pale while nobody stands there.
/// </summary>
public sealed class GrenadeMark : Script
{
    private const float SecondsToAppear = 0.3f, Pale = 0.25f;

    [Stored] private Button button = null!;

    /// <summary>Shines when a grenade would hit somebody.</summary>
    [Stored] private SceneObject light = null!;

    private SpriteRenderer? ring;
    private float alpha;

    protected override void LateUpdate()
    {
        var isThrown = EntityManager.GetFilter<MovingStateInfoComponent>().Count > 0;
        var wanted = isThrown || light.Active ? 1 : button.Interactable ? Pale : 0;
        var step = Engine.Clock.Delta / SecondsToAppear;
        alpha += Math.Clamp(wanted - alpha, -step, step);
        Show();
    }

    protected override void OnDisable()
    {
        alpha = 0;
        ring?.Host.LocalScale = Vector3.Zero;
    }

    private void Show()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.GetComponent<GrenadeEndPointMonoComponentProviderComponent>().Get is not { } end)
            return;

        ring = end.Ring;
        ring.Host.Position = end.Burst with { Y = ring.Host.Position.Y };
        ring.Alpha = alpha;
        ring.Host.LocalScale = alpha > 0 ? Vector3.One : Vector3.Zero;
    }
}
