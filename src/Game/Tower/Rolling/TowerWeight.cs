using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets the tower set off as something heavy does: its picture stands for a breath, stays behind until it rolls as fast as the tower
/// itself, and catches up. Its storeys lean back meanwhile.
/// </summary>
public sealed class TowerWeight : Script
{
    /// <summary>Seconds that the picture still stands.</summary>
    [Stored] private float breath = 0.3f;

    /// <summary>Seconds from then on until it has the tower's speed.</summary>
    [Stored] private float duration = 0.4f;

    /// <summary>Degrees that the storeys lean back when the tower sets off at one unit a second.</summary>
    [Stored] private float lean = 1;

    /// <summary>The storeys lean around it.</summary>
    [Stored] private BlockBottomPointMonoComponent deck = null!;

    private float lastX;
    private float speed;

    /// <summary>How much faster the tower became when it set off; 0 once the picture has caught up.</summary>
    private float start;
    private float time;

    /// <summary>It has been put into its place by now.</summary>
    protected override void Start() => lastX = Host.Position.X;

    protected override void Update()
    {
        var delta = Engine.Clock.Delta;
        if (delta == 0)
            return;

        var now = (Host.Position.X - lastX) / delta;
        var isSettingOff = speed < 0.01f && now > 0.01f;
        (lastX, speed) = (Host.Position.X, now);
        if (isSettingOff)
            (start, time) = (now, 0);
        if (start == 0)
            return;

        // Whatever stops the tower would else be seen inside of it.
        time += delta;
        if (now < 0.01f || time > breath + duration * 10)
            start = 0;
        Show();
    }

    private void Show()
    {
        // A spring that is damped so much that it never swings.
        var rolling = Math.Max(0, time - breath) / duration;
        var behind = (Math.Min(time, breath) * (1 + rolling) + rolling * duration) * MathF.Exp(-rolling);
        Host.Shift = Matrix3x2.CreateTranslation(-start * behind, 0);

        var angle = start * lean * rolling * MathF.Exp(1 - rolling);
        var leaning = Matrix3x2.CreateRotation(angle * (MathF.PI / 180), deck.Host.Position.AsVector2());
        foreach (var part in Host.Children)
        {
            if (part.Get<Actor>() is not null)
                part.Shift = leaning;
        }
    }
}
