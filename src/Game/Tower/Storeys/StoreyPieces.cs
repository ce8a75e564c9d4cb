using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Lets pieces of what the lost storey was built of fly.</summary>
public sealed class StoreyPieces : Script, IDeathEffect
{
    [Stored] private ParticleSystem pieces = null!;

    public void Show(Entity dead) =>
        pieces.Colours = dead.GetComponent<VisualsHolderComponent>().ColoursOfLevel(dead.GetComponent<LevelComponent>().Value);
}
