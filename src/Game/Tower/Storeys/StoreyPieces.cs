using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Lets pieces of what the lost storey was built of fly.</summary>
public sealed class StoreyPieces : Script, IDeathEffect
{
    [Stored] private ParticleSystem pieces = null!;

    public void Show(Entity dead)
    {
        // The storey may be gone before its effect was loaded.
        if (dead.TryGetComponent(out VisualsHolderComponent? look) && dead.TryGetComponent(out LevelComponent? level))
            pieces.Colours = look.ColoursOfLevel(level.Value);
    }
}
