using System.Numerics;
using SceneEngine;

namespace FirstScene;

/// <summary>The small ups and downs of what rolls on a bumpy road, or breathes.</summary>
public sealed class Sway : Script
{
    public float Height = 0.02f;
    public float Pace = 18;

    private Vector3 _rest;

    protected override void Start() => _rest = Host.LocalPosition;

    protected override void Update() =>
        Host.LocalPosition = _rest + new Vector3(0, Height * MathF.Sin((float)Engine.Clock.Now * Pace), 0);
}
