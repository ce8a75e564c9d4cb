using SceneEngine;
using Systems;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Where the effect of the unit's death appears.</summary>
public sealed class DeathFxPointMonoComponent : Script;

/// <summary>Lets the particles of its object, and of the active ones below, loose at one of the view's animation events.</summary>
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

/// <summary>Lets the sound of its object be heard at one of the view's animation events.</summary>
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

/// <summary>An effect that is a figure: it moves from the start each time that it appears.</summary>
public sealed class SkeltaAnimationExecutorComponent : Script, IStartOnPooling
{
    [Stored] private SkeletonRenderer skeletonAnimation = null!;
    [Stored] private SkeletonAnimation animation = null!;
    [Stored] private bool loop = false;

    public void StartOnPooling() => skeletonAnimation.Play(0, animation, loop);
}

/// <summary>An effect that shakes the picture.</summary>
public sealed class ShakeMonoComponent : Script, IStartOnPooling
{
    /// <summary>Units up and down.</summary>
    [Stored] private float height = 0.12f;

    /// <summary>Seconds until it has died away.</summary>
    [Stored] private float duration = 0.25f;

    public void StartOnPooling() => Engine.Camera.Shake(height, duration);
}
