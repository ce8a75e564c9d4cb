namespace SceneEngine;

/// <summary>The one clock. A game frame always lasts the sixtieth part of a second, on every machine.</summary>
public sealed class Clock
{
    public const float FrameLength = 1f / 60;

    private double now;

    /// <summary>The speed of the game's time: 1, or 0 while the game is paused.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Seconds that this frame adds to the game's time.</summary>
    public float Delta { get; private set; } = FrameLength;

    /// <summary>Frames since the start, paused ones included.</summary>
    public int Frame { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public double Now => now;

    /// <summary>Seconds since the start, pauses included. Counted in frames, not by the wall clock.</summary>
    public double RealNow => Frame * (double)FrameLength;

    internal void Tick()
    {
        Delta = FrameLength * Scale;
        now += Delta;
        Frame++;
    }
}
