using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Lets its object's sound be heard when the camera comes upon it, which looks further to the right all the time.</summary>
public sealed class HeardInSight : Script
{
    private bool isAhead;

    protected override void Update()
    {
        var wasAhead = isAhead;
        isAhead = Engine.Camera.WorldToScreen(Host.Position.AsVector2()).X > Camera.DesignSize.X;
        if (wasAhead && !isAhead)
            Host.Get<AudioSource>()?.Play();
    }
}
