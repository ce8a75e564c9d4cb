using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>The particles of the active objects below its own fly as well.</remarks>
[Documentation("FX", "Poolable", "Lets the particles of a view fly each time it leaves its pool")]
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
