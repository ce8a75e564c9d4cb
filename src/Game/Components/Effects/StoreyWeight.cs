using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>
/// Lets a storey's pictures, its gun's among them, show what it weighs. The storey itself stays in its place: aims and hits know nothing
/// of this.
/// </summary>
public sealed class StoreyWeight : Script
{
    /// <summary>Units by which a shot pushes it back.</summary>
    [Stored] private float push = 0.04f;

    /// <summary>Seconds until it is back from there.</summary>
    [Stored] private float pushDuration = 0.1f;

    /// <summary>Seconds from its old place down to the new one.</summary>
    [Stored] private float fallDuration = 0.18f;

    /// <summary>How far it is pressed flat when it lands.</summary>
    [Stored] private Vector2 squash = new(1.06f, 0.92f);

    /// <summary>Seconds until it has its shape back.</summary>
    [Stored] private float squashDuration = 0.15f;

    /// <summary>Flies when it lands on what still stands, not on others that fell with it.</summary>
    [Stored] private ParticleSystem? dust = null;

    private readonly List<Renderer> pictures = [];
    private float sincePush = float.MaxValue;
    private float sinceFall = float.MaxValue;
    private float height;
    private float foot;

    public void Push()
    {
        sincePush = 0;
        Begin();
    }

    /// <param name="height">How far above its place it begins.</param>
    /// <param name="foot">How far below its place lies the ground of all that fall with it: they are pressed flat as one.</param>
    public void Fall(float height, float foot)
    {
        (this.height, this.foot, sinceFall) = (height, foot, 0);
        Begin();
    }

    protected override void Update()
    {
        if (pictures.Count == 0)
            return;

        var wasFalling = sinceFall < fallDuration;
        sincePush += Engine.Clock.Delta;
        sinceFall += Engine.Clock.Delta;
        if (wasFalling && sinceFall >= fallDuration && foot == 0)
            dust?.Play();
        Show();
    }

    protected override void OnDisable()
    {
        sincePush = sinceFall = float.MaxValue;
        Show();
    }

    private void Begin()
    {
        pictures.Clear();
        Host.GetAllInTree(pictures);
        Show();
    }

    private void Show()
    {
        var isOver = sincePush >= pushDuration && sinceFall >= fallDuration + squashDuration;
        var shift = isOver ? Matrix3x2.Identity : Shift();
        foreach (var picture in pictures)
            picture.Shift = shift;
        if (isOver)
            pictures.Clear();
    }

    private Matrix3x2 Shift()
    {
        var back = push * (1 - Ease.OutQuad.At(sincePush / pushDuration));
        var above = height * (1 - Ease.InQuad.At(sinceFall / fallDuration));
        var shape = sinceFall < fallDuration
            ? Vector2.One
            : Vector2.Lerp(squash, Vector2.One, Ease.OutBack.At((sinceFall - fallDuration) / squashDuration));
        var ground = new Vector2(Host.Position.X, Host.Position.Y - foot);
        return Matrix3x2.CreateScale(shape, ground) * Matrix3x2.CreateTranslation(-back, above);
    }
}
