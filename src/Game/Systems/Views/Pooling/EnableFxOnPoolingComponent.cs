using SceneEngine;

namespace Systems;

/// <summary>Lets the particles of its object, and of the active ones below, fly each time the view leaves its pool.</summary>
public sealed class EnableFxOnPoolingComponent : Script, IStartOnPooling, IStopOnPooling
{
    private readonly List<ParticleSystem> particleSystems = [];

    public void StartOnPooling()
    {
        foreach (var particles in particleSystems)
            particles.Play();
    }

    public void Stop()
    {
        foreach (var particles in particleSystems)
            particles.Stop();
    }

    protected override void Awake() => Host.GetAllInTree(particleSystems, inactiveToo: false);
}
