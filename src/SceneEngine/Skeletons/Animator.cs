namespace SceneEngine;

/// <summary>Keeps the parameters of an object's animation by number and plays clips for their events.</summary>
public sealed class Animator : Script
{
    private readonly Dictionary<int, bool> _bools = [];
    private readonly Dictionary<int, int> _ints = [];
    private readonly Dictionary<int, float> _floats = [];

    /// <summary>The clips that states play, by the names that the states use.</summary>
    public Dictionary<string, AnimationClip> Clips { get; set; } = [];

    /// <summary>Names the set of states and clips; helpers and saved states are kept by it.</summary>
    public string Controller { get; set; } = "";

    public bool GetBool(int id) => _bools.GetValueOrDefault(id);
    public void SetBool(int id, bool value) => _bools[id] = value;
    public int GetInt(int id) => _ints.GetValueOrDefault(id);
    public void SetInt(int id, int value) => _ints[id] = value;
    public float GetFloat(int id) => _floats.GetValueOrDefault(id);
    public void SetFloat(int id, float value) => _floats[id] = value;
    public void SetTrigger(int id) => _bools[id] = true;
}
