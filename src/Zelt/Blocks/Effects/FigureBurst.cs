using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Plays the effects on its object (particles, a sound, a shake) each time the animation of the unit's figure passes a certain event.
/// </summary>
public sealed class FigureBurst : Script
{
    [Stored] private string passes = "";

    private SkeletonRenderer? figure;

    protected override void OnEnable()
    {
        figure = Host.GetInParents<Actor>()?.SceneObject.GetInTree<SkeletonRenderer>();
        if (figure is not null)
            figure.Passed += Answer;
    }

    protected override void OnDisable()
    {
        if (figure is not null)
            figure.Passed -= Answer;
    }

    private void Answer(string passed)
    {
        if (passed != passes)
            return;

        Host.Get<ParticleSystem>()?.Play();
        Host.Get<AudioSource>()?.Play();
        Host.Get<ShakeMonoComponent>()?.StartOnPooling();
    }
}
