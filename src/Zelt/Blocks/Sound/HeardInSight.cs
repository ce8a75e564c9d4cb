using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Plays the sound on its object when the object comes into view from the right.</summary>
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
