using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>This includes particles on active objects below its own. An animator plays the first of its clips.</remarks>
[Documentation("FX", "Poolable", "Starts a view's particles and its own animator each time the view is taken from its pool")]
public sealed class EnableFxOnPoolingComponent : Script, IStartOnPooling, IStopOnPooling
{
    [Stored] private ObjectsToEnable objectsToEnable = ObjectsToEnable.ParticlesAndAnimationClip;

    private readonly List<ParticleSystem> particleSystems = [];

    public enum ObjectsToEnable
    {
        ParticlesOnly = 0,
        ParticlesAndAnimationClip = 1,
        AnimationClipOnly = 2,
    }

    public void StartOnPooling()
    {
        if (objectsToEnable != ObjectsToEnable.AnimationClipOnly)
        {
            foreach (var particles in particleSystems)
                particles.Play();
        }

        if (objectsToEnable != ObjectsToEnable.ParticlesOnly && Host.Get<Animator>() is { Clips.Count: > 0 } animator)
            animator.Play(animator.Clips.Keys.First());
    }

    public void Stop()
    {
        foreach (var particles in particleSystems)
            particles.Stop();
    }

    protected override void Awake() => Host.GetAllInTree(particleSystems, inactiveToo: false);
}
