using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Crushes a ruin as soon as the front of the tower's cart meets it.</summary>
public sealed class RolledFlat : Script
{
    /// <summary>From the middle of the cart to where its front meets the first stones.</summary>
    private const float Reach = 1.35f;

    private const float SecondsToCrush = 0.14f;

    private float time;

    /// <summary>Is shown when the ruin is crushed.</summary>
    public required SceneObject Debris { get; init; }

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>() is not { } tower || tower.Owner.GetPosition().X + Reach < Host.Position.X)
            return;

        Debris.Active = true;
        time += Engine.Clock.Delta;
        Host.LocalScale = Host.LocalScale with { Y = 1 - Ease.InQuad.At(time / SecondsToCrush) };
        Host.Active = time < SecondsToCrush;
    }
}
