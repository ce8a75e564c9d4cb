using System.Numerics;

namespace SceneEngine;

/// <summary>Throws small pictures about: so many at once, so many a second, or both. Once thrown, they no longer follow the object.</summary>
public sealed class ParticleSystem : Renderer
{
    [Lasting] private Particle[] particles = [];
    private int alive;
    private float due;
    private bool begins;

    /// <summary>Drawn in white and light grey, so that it takes on any colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>How many fly at once when it begins.</summary>
    public int Count { get; set; }

    /// <summary>How many follow each second until it is stopped.</summary>
    public float PerSecond { get; set; }

    /// <summary>Seconds that the longest-lived ones last.</summary>
    public float Life { get; set; } = 1;

    /// <summary>Units a second of the fastest ones.</summary>
    public float Speed { get; set; }

    /// <summary>Width in units at the beginning and at the end.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Units a second squared; they rise when it is negative.</summary>
    public float Gravity { get; set; }

    /// <summary>The height of the world at which they stop to fall, and run on to the side.</summary>
    public float Floor { get; set; } = float.MinValue;

    /// <summary>Degrees between which they fly, half of it on each side of where the object's right points.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>Units around the object in which they begin: a snowfall has no single source.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Begins whenever its object is shown.</summary>
    public bool PlayWhenShown { get; set; }

    /// <summary>Each particle gets one of them.</summary>
    public Colour[] Colours { get; set; } = [Colour.White];

    /// <summary>What all turn into while they fly; null leaves them as they are.</summary>
    public Colour? EndColour { get; set; }

    /// <summary>From <see cref="Play"/> to <see cref="Stop"/>.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Begins at the end of this frame's movements, where the object is by then.</summary>
    public void Play()
    {
        IsPlaying = begins = true;
        due = 0;
    }

    /// <summary>Throws no more; what is in the air flies on.</summary>
    public void Stop() => IsPlaying = false;

    protected internal override void OnEnable()
    {
        if (PlayWhenShown) Play();
    }

    protected internal override void OnDisable() => (IsPlaying, alive) = (false, 0);

    internal override void Move()
    {
        float delta = Engine.Clock.Delta;
        int alive = 0;
        for (int i = 0; i < this.alive; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += delta / particle.Life;
            if (particle.Age >= 1) continue;
            particle.Flight.Y -= Gravity * delta;
            particle.Place += particle.Flight * delta;
            if (particle.Place.Y < Floor) (particle.Place.Y, particle.Flight.Y) = (Floor, 0);
            particle.Angle += particle.Spin * delta;
            particles[alive++] = particle; // in their order, or those behind would come to the front
        }
        this.alive = alive;

        if (!IsPlaying) return;
        // Evenly to all sides: pure chance would leave gaps.
        for (int i = 0; begins && i < Count; i++) Throw((i + Engine.LooksChance.Between(0, 1)) / Count);
        begins = false;
        for (due += PerSecond * delta; due >= 1; due--) Throw(Engine.LooksChance.Between(0, 1));
    }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (Sprite is null) return;
        var centred = Sprite.ToUnits * Matrix3x2.CreateTranslation(-Sprite.Corner - Sprite.Size / 2);
        foreach (ref readonly var particle in particles.AsSpan(0, alive))
        {
            // They swell out of nothing, and whatever is not gone by itself shrinks away in the end.
            float swell = Math.Min(1, Math.Min(0.4f + particle.Age * 6, (1 - particle.Age) * 6));
            float size = float.Lerp(Size.X, Size.Y, particle.Age) * particle.Scale * swell;
            var place = centred * Matrix3x2.CreateScale(size / Sprite.Size.X) * Matrix3x2.CreateRotation(particle.Angle)
                * Matrix3x2.CreateTranslation(particle.Place) * toDesign;
            var colour = EndColour is { } last ? Colour.Between(particle.Colour, last, particle.Age) : particle.Colour;
            painter.Draw(Sprite, 0, place, colour.Faded(Alpha), Flash);
        }
    }

    /// <param name="side">Where in the spread it flies, from 0 to 1.</param>
    private void Throw(float side)
    {
        if (alive == particles.Length) Array.Resize(ref particles, Math.Max(8, alive * 2));
        var chance = Engine.LooksChance;
        ref readonly var place = ref Host.ToWorld;
        var right = new Vector2(place.M11, place.M12);
        float scale = right.Length(), angle = MathF.Atan2(right.Y, right.X) + (side - 0.5f) * Spread * (MathF.PI / 180);
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * scale;
        particles[alive++] = new Particle
        {
            Place = new Vector2(place.M41, place.M42) + way * (Size.X * chance.Between(0, 0.5f))
                + Area * new Vector2(chance.Between(-0.5f, 0.5f), chance.Between(-0.5f, 0.5f)),
            Flight = way * (Speed * chance.Between(0.25f, 1)),
            Life = Life * chance.Between(0.6f, 1),
            Scale = scale * chance.Between(0.7f, 1),
            Angle = chance.Between(0, MathF.Tau),
            Spin = chance.Between(-4, 4),
            Colour = Colours.Length > 0 ? Colours[chance.Below(Colours.Length)] : Colour.White,
        };
    }

    private struct Particle
    {
        public Vector2 Place, Flight;
        public float Age, Life, Scale, Angle, Spin; // the age goes from 0 to 1
        public Colour Colour;
    }
}
