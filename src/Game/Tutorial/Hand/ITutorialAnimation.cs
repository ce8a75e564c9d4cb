namespace Components;

/// <summary>Points the player to something during one step of the tutorial.</summary>
public interface ITutorialAnimation
{
    /// <summary>The step of the tutorial to which the animation belongs.</summary>
    int ID { get; }

    /// <summary>Shows the animation from its beginning.</summary>
    void Play();

    /// <summary>Hides the animation.</summary>
    void Stop();

    void Show(bool isShown)
    {
        if (isShown)
            Play();
        else
            Stop();
    }
}
