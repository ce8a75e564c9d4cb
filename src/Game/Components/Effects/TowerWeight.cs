using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets the tower set off as something heavy does: its picture stays behind until it rolls as fast as the tower itself, and then catches
/// up. Its storeys lean back meanwhile.
/// </summary>
public sealed class TowerWeight : Script
{
    /// <summary>Seconds until the picture has the tower's speed.</summary>
    [Stored] private float duration = 0.4f;

    /// <summary>Degrees that the storeys lean back when the tower sets off at one unit a second.</summary>
    [Stored] private float lean = 1;

    /// <summary>The storeys lean around it.</summary>
    [Stored] private BlockBottomPointMonoComponent deck = null!;

    private float lastX;
    private float speed;
    private float lag;
    private float lagSpeed;

    /// <summary>It has been put into its place by now.</summary>
    protected override void Start() => lastX = Host.Position.X;

    protected override void Update()
    {
        var delta = Engine.Clock.Delta;
        if (delta == 0)
            return;

        var now = (Host.Position.X - lastX) / delta;
        lagSpeed += now - speed;
        (lastX, speed) = (Host.Position.X, now);
        if (lag == 0 && lagSpeed <= 0)
        {
            lagSpeed = 0; // it stops at once, or it would be seen inside of what stops it
            return;
        }

        // A spring that is damped so much that it never swings: from a sudden start it is longest after the duration.
        lagSpeed -= (2 * lagSpeed + lag / duration) / duration * delta;
        lag = Math.Max(0, lag + lagSpeed * delta);
        Show();
    }

    private void Show()
    {
        Host.Shift = Matrix3x2.CreateTranslation(-lag, 0);
        var longest = duration / MathF.E;
        var leaning = Matrix3x2.CreateRotation(lean * lag / longest * (MathF.PI / 180), deck.Host.Position.AsVector2());
        foreach (var part in Host.Children)
        {
            if (part.Get<Actor>() is not null)
                part.Shift = leaning;
        }
    }
}
