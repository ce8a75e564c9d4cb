namespace SceneEngine;

/// <summary>Stores the parameters of an object's animation by identifier, and plays clips, which only raise events.</summary>
public sealed class Animator : Script
{
    private readonly Dictionary<int, bool> bools = [];
    private readonly Dictionary<int, int> ints = [];
    private readonly Dictionary<int, float> floats = [];

    private AnimationClip? clip;
    private float time;
    private int nextEvent;

    /// <summary>Raised in every frame while the animator is switched on and the game is not paused.</summary>
    public event Action? Moved;

    /// <summary>The clips by the names that animation states use. Each animator has a list of its own.</summary>
    public Dictionary<string, AnimationClip> Clips { get; set; } = [];

    /// <summary>
    /// The name of the animator's set of states and clips. A game can keep a table of the states under this name; this one keeps none.
    /// </summary>
    public string Controller { get; set; } = "";

    /// <summary>The clip that plays; null when none does.</summary>
    public AnimationClip? Playing => clip;

    /// <summary>Seconds since the clip began.</summary>
    public float Time => time;

    public bool GetBool(int id) => bools.GetValueOrDefault(id);
    public void SetBool(int id, bool value) => bools[id] = value;
    public int GetInt(int id) => ints.GetValueOrDefault(id);
    public void SetInt(int id, int value) => ints[id] = value;
    public float GetFloat(int id) => floats.GetValueOrDefault(id);
    public void SetFloat(int id, float value) => floats[id] = value;

    /// <summary>Moves the parameter towards the value: most of the way in <paramref name="damp"/> seconds.</summary>
    /// <param name="delta">The seconds that pass with this call.</param>
    public void SetFloat(int id, float value, float damp, float delta)
    {
        var before = GetFloat(id);
        floats[id] = damp <= 0 ? value : value + (before - value) * MathF.Exp(-delta / damp);
    }

    public void SetTrigger(int id) => bools[id] = true;

    /// <summary>Plays the clip with that name once, from its beginning. A name without a clip only ends the current one.</summary>
    public void Play(string name) => (clip, time, nextEvent) = (Clips.GetValueOrDefault(name), 0, 0);

    /// <summary>Forgets all parameters and ends the current clip.</summary>
    public void Rebind()
    {
        bools.Clear();
        ints.Clear();
        floats.Clear();
        clip = null;
    }

    internal override void Move()
    {
        Moved?.Invoke();
        time += Engine.Clock.Delta;
        // A listener may play another clip or destroy the object.
        while (this.clip is { } clip && IsRunning && !Host.IsLeaving)
        {
            if (nextEvent < clip.Events.Length && clip.Events[nextEvent].Time <= time)
                Tell(clip.Events[nextEvent++]);
            else if (time < clip.Length)
                return;
            else
                this.clip = null;
        }
    }

    private void Tell(ClipEvent passed)
    {
        for (var i = 0; i < Host.Scripts.Count; i++)
        {
            if (Host.Scripts[i] is not IClipListener listener)
                continue;

            try
            {
                listener.Hear(passed);
            }
            catch (Exception e)
            {
                Engine.Log.Error($"clip event \"{passed.Name}\" of {this}", e);
            }
        }
    }
}

/// <summary>A script that is told of the events in the clips of its own object's animator.</summary>
public interface IClipListener
{
    void Hear(ClipEvent passed);
}
