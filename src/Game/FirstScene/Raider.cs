using System.Numerics;
using SceneEngine;

namespace FirstScene;

/// <summary>Walks toward the cart; whoever meets it is bowled over the right edge, and comes again.</summary>
public sealed class Raider : Script
{
    private const float CartFront = -1.9f, RightEdge = 6.2f, Gravity = 18;

    /// <summary>What flies; the shadow stays on the road.</summary>
    public SceneObject Body = null!;
    public SkeletonRenderer Figure = null!;

    private Vector3 _rest;
    private Vector2 _flight;
    private float _speed;
    private bool _flies;

    protected override void Start()
    {
        _rest = Body.LocalPosition;
        _speed = Engine.Chance.Between(1.3f, 1.7f);
        Figure.Speed = _speed / 1.4f;
        // The lower on the screen, the nearer.
        Figure.SortingOrder -= (int)(Host.LocalPosition.Y * 10);
    }

    protected override void Update()
    {
        if (_flies) Fly(Engine.Clock.Delta);
        else Walk(Engine.Clock.Delta);
    }

    private void Walk(float delta)
    {
        Host.LocalPosition += new Vector3(-_speed * delta, 0, 0);
        if (Host.LocalPosition.X > CartFront) return;
        _flies = true;
        _flight = new Vector2(Engine.Chance.Between(5, 8), Engine.Chance.Between(8, 13));
    }

    private void Fly(float delta)
    {
        _flight.Y -= Gravity * delta;
        Host.LocalPosition += new Vector3(_flight.X * delta, 0, 0);
        Body.LocalPosition += new Vector3(0, _flight.Y * delta, 0);
        if (Body.LocalPosition.Y < _rest.Y)
        {
            Body.LocalPosition = _rest;
            _flight.Y *= -0.5f;
        }
        Body.LocalRotation *= Pose.FromDegrees(-500 * delta);
        if (Host.LocalPosition.X < RightEdge) return;
        _flies = false;
        Host.LocalPosition = Host.LocalPosition with { X = RightEdge };
        Body.LocalPosition = _rest;
        Body.LocalRotation = Quaternion.Identity;
    }
}
