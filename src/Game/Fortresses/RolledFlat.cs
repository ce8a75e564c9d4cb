using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Presses a ruin flat while the tower rolls over it. At the next fortress the tower stops just there, and whatever stuck out behind would
/// seem to hang on its cart.
/// </summary>
public sealed class RolledFlat : Script
{
    /// <summary>How far the tower is beyond the ruin's left edge when the ruin gives way, and when it is flat.</summary>
    private const float First = -0.6f, Last = 1.4f;

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>() is not { } tower)
            return;

        var part = (tower.Owner.GetPosition().X - Host.Position.X - First) / (Last - First);
        Host.LocalScale = Host.LocalScale with { Y = 1 - Ease.InQuad.At(part) };
        Host.Active = part < 1;
    }
}
