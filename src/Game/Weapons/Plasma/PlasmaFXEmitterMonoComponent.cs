using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class PlasmaFXEmitterMonoComponent : Script, IPlayFX, IHaveVisualStyle
{
    [Stored] private AnimationEventIdentifier? animationEventIdentifier = null;

    /// <summary>The plasma of an ordinary attack. Its object grows in an ultimate one, and with it the cone in which everybody burns.</summary>
    [Stored] private Torrent jet = null!;

    /// <summary>That of an ultimate attack.</summary>
    [Stored] private Torrent torrent = null!;

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    /// <summary>Units by which the jet goes on behind whom it burns, and its length at least and at most.</summary>
    private const float Wrap = 0.2f, Shortest = 0.8f, Longest = 4.6f;

    /// <summary>0 when no event is set.</summary>
    public int Id => animationEventIdentifier?.Id ?? 0;

    /// <summary>True as long as plasma comes out of the gun.</summary>
    public bool Flows => jet.Flows || torrent.Flows;

    public void Play(bool enable)
    {
        if (enable && !torrent.Flows)
            jet.Begin();
        else
            jet.End();
    }

    /// <summary>Lets the plasma of an ultimate attack fly to this place.</summary>
    public void AimAt(Vector3 place) => torrent.AimAt(place.AsVector2());

    /// <summary>Lets an ordinary jet end around whoever burns here.</summary>
    public void BurnUpTo(Vector3 place)
    {
        var (muzzle, end) = (Host.ShownPosition.AsVector2(), place.AsVector2());
        var length = Math.Max(Vector2.Distance(muzzle, end), 0.01f);
        jet.AimAt(muzzle + (end - muzzle) * (Math.Clamp(length + Wrap, Shortest, Longest) / length));
    }

    /// <summary>With an unknown style the plasma has its own size.</summary>
    public void SetVisualStyle(int visualStyleId)
    {
        if (visualStyleId == VisualStyleIdentifierMap.UltimateAttack)
            torrent.Begin();
        else
            torrent.End();

        VisualStyleToScale.TryFind(visualStyleToParticles, visualStyleId, out var scale);
        jet.Host.LocalScale = scale;
    }
}
