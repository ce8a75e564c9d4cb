using System.Numerics;
using SceneEngine;

namespace FirstScene;

/// <summary>Scenery that passes by and repeats itself.</summary>
public sealed class Passing : Script
{
    public float Speed = 1;
    public float Width = 10.8f;

    private float _start, _way;

    protected override void Start() => _start = Host.LocalPosition.X;

    protected override void Update()
    {
        _way = (_way + Speed * Engine.Clock.Delta) % Width;
        Host.LocalPosition = Host.LocalPosition with { X = _start - _way };
    }
}
