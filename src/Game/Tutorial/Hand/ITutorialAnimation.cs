namespace Components;

/// <summary>Points the player to something during one step of the tutorial.</summary>
public interface ITutorialAnimation
{
    /// <summary>The step's.</summary>
    int ID { get; }

    /// <summary>Shows it, from its beginning.</summary>
    void Play();

    /// <summary>Hides it.</summary>
    void Stop();

    void Show(bool isShown)
    {
        if (isShown)
            Play();
        else
            Stop();
    }
}
