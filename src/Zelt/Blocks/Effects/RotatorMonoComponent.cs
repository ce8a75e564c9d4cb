using SceneEngine;

namespace Components;

/// <summary>Rotates its object all the time.</summary>
public sealed class RotatorMonoComponent : Script
{
    /// <summary>Degrees per second.</summary>
    [Stored] private float speed = 0;

    public void Rotate(float degrees) => Host.Turn(degrees);

    protected override void Update() => Rotate(speed * Engine.Clock.Delta);
}
