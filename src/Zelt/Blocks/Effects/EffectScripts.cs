using SceneEngine;
using Systems;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Marks where the effect of the unit's death appears.</summary>
public sealed class DeathFxPointMonoComponent : Script;

/// <summary>Starts the particles on its object and on active objects below when the view's animation reaches this event.</summary>
public sealed class ParticleFxMonoComponent : Script, IPlayFX
{
    [Stored] private AnimationEventIdentifier animationEventIdentifier = null!;

    private readonly List<ParticleSystem> particleSystems = [];

    public int Id => animationEventIdentifier.Id;

    public void Play(bool enable)
    {
        foreach (var particles in particleSystems)
        {
            if (!particles.Host.Exists)
                continue;

            if (enable)
                particles.Play();
            else
                particles.Stop();
        }
    }

    protected override void Awake() => Host.GetAllInTree(particleSystems, inactiveToo: false);
}

/// <summary>Plays the sound on its object when the view's animation reaches this event.</summary>
public sealed class SoundFxMonoComponent : Script, IPlayFX
{
    [Stored] private AnimationEventIdentifier animationEventIdentifier = null!;

    public int Id => animationEventIdentifier.Id;

    public void Play(bool enable)
    {
        if (enable)
            Host.Get<AudioSource>()?.Play();
        else
            Host.Get<AudioSource>()?.Stop();
    }
}

/// <summary>An effect made of an animated figure. The animation starts again each time the effect appears.</summary>
public sealed class SkeltaAnimationExecutorComponent : Script, IStartOnPooling
{
    [Stored] private SkeletonRenderer skeletonAnimation = null!;
    [Stored] private SkeletonAnimation animation = null!;
    [Stored] private bool loop = false;

    public void StartOnPooling() => skeletonAnimation.Play(0, animation, loop);
}

/// <summary>Shakes the camera each time its effect appears.</summary>
public sealed class ShakeMonoComponent : Script, IStartOnPooling
{
    /// <summary>In world units.</summary>
    [Stored] private float height = 0.12f;

    /// <summary>Seconds until the picture is still again.</summary>
    [Stored] private float duration = 0.25f;

    public void StartOnPooling() => Engine.Camera.Shake(height, duration);
}
