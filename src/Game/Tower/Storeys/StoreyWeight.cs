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

    /// <summary>Seconds in which it makes room for another one.</summary>
    [Stored] private float glideDuration = 0.14f;

    /// <summary>Seconds in which it grows into the player's hand.</summary>
    [Stored] private float liftDuration = 0.12f;

    /// <summary>Flies when it lands on what still stands, not on others that fell with it.</summary>
    [Stored] private ParticleSystem? dust = null;

    /// <summary>Heard when it lands out of the player's hand. What falls in battle has its own noise.</summary>
    [Stored] private AudioSource? knock = null;

    private float sincePush = float.MaxValue;
    private Movement movement;
    private float sinceMove = float.MaxValue;
    private Look start;
    private float foot;
    private Vector2 grip;
    private Look held;

    private enum Movement { Fall, Drop, Glide, Carry }

    private bool IsAtRest => sincePush >= pushDuration && movement != Movement.Carry
        && sinceMove >= (IsFall ? fallDuration + squashDuration : glideDuration);

    public void Push()
    {
        sincePush = 0;
        Show();
    }

    /// <param name="height">How far above its place it begins.</param>
    /// <param name="foot">How far below its place lies the ground of all that fall with it: they are pressed flat as one.</param>
    public void Fall(float height, float foot) => Move(Movement.Fall, height, foot);

    /// <summary>It goes softly to a higher or lower place.</summary>
    /// <param name="height">How far above that place it begins.</param>
    public void MakeRoom(float height) => Move(Movement.Glide, height, foot: 0);

    /// <summary>The player takes it at this point. That stays at its place from now on, however it is moved and enlarged.</summary>
    public void Lift(Vector2 point)
    {
        grip = point - Host.Position.AsVector2() - Shown.Beside;
        Begin(Movement.Carry, default);
    }

    /// <summary>It is in its place again, and drops there from where the player held it last.</summary>
    public void Settle() => Begin(Movement.Drop, held with { Beside = held.Beside - Host.Position.AsVector2() });

    protected override void Update()
    {
        if (IsAtRest)
            return;

        var wasFalling = IsFall && sinceMove < fallDuration;
        sincePush += Engine.Clock.Delta;
        sinceMove += Engine.Clock.Delta;
        if (wasFalling && sinceMove >= fallDuration && foot == 0)
        {
            dust?.Play();
            if (movement == Movement.Drop)
                knock?.Play();
        }

        Show();
    }

    protected override void OnDisable()
    {
        movement = Movement.Fall;
        sincePush = sinceMove = float.MaxValue;
        Show();
    }

    private bool IsFall => movement is Movement.Fall or Movement.Drop;

    private void Move(Movement movement, float height, float foot)
    {
        // What the player holds has no other place for the eye.
        if (this.movement == Movement.Carry)
            return;

        var look = Shown;
        Begin(movement, look with { Beside = look.Beside + new Vector2(0, height) }, foot);
    }

    private void Begin(Movement movement, Look start, float foot = 0)
    {
        (this.movement, this.start, this.foot, sinceMove) = (movement, start, foot, 0);
        Show();
    }

    private void Show() => Host.Shift = IsAtRest ? Matrix3x2.Identity : Shift();

    private Matrix3x2 Shift()
    {
        var place = Host.Position.AsVector2();
        var look = Shown;
        if (movement == Movement.Carry)
            held = new Look(place + look.Beside, Host.LocalScale.X * look.Size);

        var back = push * (1 - Ease.OutQuad.At(sincePush / pushDuration));
        var shape = IsFall && sinceMove >= fallDuration
            ? Vector2.Lerp(squash, Vector2.One, Ease.OutBack.At((sinceMove - fallDuration) / squashDuration))
            : new Vector2(look.Size);
        return Matrix3x2.CreateScale(shape, place - new Vector2(0, foot)) * Matrix3x2.CreateTranslation(look.Beside - new Vector2(back, 0));
    }

    private Look Shown
    {
        get
        {
            if (movement == Movement.Carry)
            {
                var size = float.Lerp(1 / Host.LocalScale.X, 1, Ease.OutBack.At(sinceMove / liftDuration));
                return new Look(-grip * Host.LocalScale.X * size, size);
            }

            var way = IsFall ? Ease.InQuad.At(sinceMove / fallDuration) : Ease.OutQuad.At(sinceMove / glideDuration);
            return new Look(start.Beside * (1 - way), float.Lerp(start.Size, 1, way));
        }
    }

    /// <param name="Beside">From the storey's place, or the world's middle, to where its foot is seen.</param>
    /// <param name="Size">In the storey's own sizes.</param>
    private readonly record struct Look(Vector2 Beside, float Size);
}
