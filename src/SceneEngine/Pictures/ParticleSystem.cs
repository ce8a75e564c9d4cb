using System.Numerics;

namespace SceneEngine;

/// <summary>Throws small pictures about.</summary>
public sealed class ParticleSystem : Renderer
{
    public bool IsPlaying { get; private set; }

    /// <summary>Throws its particles, from the beginning.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Throws no more; what is in the air flies on.</summary>
    public void Stop() => IsPlaying = false;

    public override void Paint(IPainter painter, in Matrix3x2 toDesign) { }
}
