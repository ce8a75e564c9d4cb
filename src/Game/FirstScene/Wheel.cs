using SceneEngine;

namespace FirstScene;

/// <summary>Turns as a wheel does on the road that passes under it.</summary>
public sealed class Wheel : Script
{
    public float Radius = 0.45f;
    public float Speed = 1;

    protected override void Update() =>
        Host.LocalRotation *= Pose.FromDegrees(-Speed * Engine.Clock.Delta / Radius * (180 / MathF.PI));
}
