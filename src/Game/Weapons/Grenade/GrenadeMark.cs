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
    private const float Pale = 0.25f;

    [Stored] private Button button = null!;

    /// <summary>Shines when a grenade would hit somebody.</summary>
    [Stored] private SceneObject light = null!;

    private SpriteRenderer? ring;

    protected override void LateUpdate()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.GetComponent<GrenadeEndPointMonoComponentProviderComponent>().Get is not { } end)
            return;

        ring = end.Ring;
        ring.Host.Position = end.Burst with { Y = ring.Host.Position.Y };
        var hits = light.Active || EntityManager.GetFilter<MovingStateInfoComponent>().Count > 0;
        ring.Alpha = hits ? 1 : Pale;
        ring.Host.LocalScale = hits || button.Interactable ? Vector3.One : Vector3.Zero;
    }

    protected override void OnDisable() => ring?.Host.LocalScale = Vector3.Zero;
}
