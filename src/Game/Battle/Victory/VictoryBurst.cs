using SceneEngine;

namespace Components;

/// <summary>Plays the particle system of its object again and again, at most until it is hidden.</summary>
public sealed class VictoryBurst : VictoryAnswer
{
    private const float SecondsBetween = 1.5f;

    /// <summary>Seconds until the first burst.</summary>
    [Stored] private float delay = 0;

    /// <summary>How many bursts the victory is worth.</summary>
    [Stored] private int bursts = int.MaxValue;

    private float time;
    private int left;

    public override void Play()
    {
        (time, left) = (SecondsBetween - delay, bursts);
        Enabled = true;
    }

    public override void Falter()
    {
        Enabled = false;
        if (Host.Get<ParticleSystem>() is { PlayWhenShown: false } paper) // snow falls on
            paper.Stop();
    }

    protected override void Awake() => Enabled = false;

    protected override void Update()
    {
        time += Engine.Clock.Delta;
        if (time < SecondsBetween)
            return;

        time = 0;
        Host.Get<ParticleSystem>()?.Play();
        Enabled = --left > 0;
    }

    protected override void OnDisable() => Enabled = false;
}
