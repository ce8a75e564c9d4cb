using System.Numerics;
using SceneEngine;

namespace Gameplay.Characters;

/// <summary>Runs to the left: pushes its body until that reaches the speed limit.</summary>
public sealed class EnemyWalker : Script
{
    private const float MostHeadroom = 100;

    /// <summary>Units a second.</summary>
    [Stored] private float SpeedLimit = 0;

    /// <summary>Below 0 the walker runs to the left.</summary>
    [Stored] private float Dir = 0;

    [Stored] private float ForceStat = 0;

    private Body _rigidbody2D = null!;

    protected override void Awake() => _rigidbody2D = Host.Get<Body>()!;

    /// <summary>Pushes for one step.</summary>
    /// <returns>The velocity before the push.</returns>
    public Vector2 Move(bool isAttackNow)
    {
        var velocity = _rigidbody2D.Velocity;
        var overflow = -velocity.X - MathF.Abs(SpeedLimit);
        if (overflow > 0)
        {
            AddForce(new Vector2(overflow * ForceStat, 0), ForceMode.Impulse);
            return velocity;
        }

        var headroom = MathF.Min(-overflow, MostHeadroom);
        var push = new Vector2(Dir * ForceStat - 0.5f * headroom * headroom, 0.25f * SpeedLimit * ForceStat);
        AddForce(_rigidbody2D.Mass * push, ForceMode.Force);
        return velocity;
    }

    public void Stop() => SetVelocity(new Vector2(0, GetVelocity().Y));

    public void SetVelocity(Vector2 velocity) => _rigidbody2D.Velocity = velocity;

    public Vector2 GetVelocity() => _rigidbody2D.Velocity;

    public void AddForce(Vector2 speedOverflow, ForceMode mode)
    {
        if (mode == ForceMode.Impulse)
            _rigidbody2D.AddImpulse(speedOverflow);
        else
            _rigidbody2D.AddForce(speedOverflow);
    }

    public enum ForceMode
    {
        /// <summary>Acts during the next step.</summary>
        Force,

        /// <summary>Changes the velocity at once.</summary>
        Impulse,
    }
}
