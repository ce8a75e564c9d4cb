using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Animation", "Serialization", "The parameters of an animator as they were last set, so that they can be saved")]
public sealed class AnimatorState
{
    private readonly Dictionary<int, bool> boolParameters = [];
    private readonly Dictionary<int, float> floatParameters = [];
    private Animator? animator;

    public int AnimatorID { get; set; }

    /// <summary>From now on, changes are also set on this animator. With null, they are only stored.</summary>
    public void SetAnimator(Animator? animator) => this.animator = animator;

    public void SetBool(int id, bool value)
    {
        boolParameters[id] = value;
        SetBoolEnginePart(id, value);
    }

    /// <param name="damp">Seconds in which the animator's parameter approaches the value.</param>
    public void SetFloat(int id, float value, float deltaTime, float damp)
    {
        floatParameters[id] = value;
        SetFloatEnginePart(id, value, deltaTime, damp);
    }

    /// <summary>Only sets the animator's parameter, so that the value is not saved.</summary>
    public void SetBoolEnginePart(int id, bool value) => animator?.SetBool(id, value);

    /// <inheritdoc cref="SetBoolEnginePart"/>
    public void SetFloatEnginePart(int id, float value, float deltaTime, float damp) => animator?.SetFloat(id, value, damp, deltaTime);

    public bool TryGetBool(int id, out bool value) => boolParameters.TryGetValue(id, out value);

    public bool TryGetFloat(int id, out float value) => floatParameters.TryGetValue(id, out value);

    public AnimatorStateResolver Save() => new()
    {
        BoolStates = boolParameters.ToDictionary(pair => pair.Key, pair => new BoolParameterResolver { Value = pair.Value }),
        IntStates = [],
        FloatStates = floatParameters.ToDictionary(pair => pair.Key, pair => new FloatParameterResolver { Value = pair.Value }),
        AnimatorID = AnimatorID,
    };

    /// <summary>Does not change the animator's own parameters.</summary>
    public void Load(AnimatorStateResolver resolver)
    {
        foreach (var (id, state) in resolver.BoolStates ?? [])
            boolParameters[id] = state.Value;
        foreach (var (id, state) in resolver.FloatStates ?? [])
            floatParameters[id] = state.Value;
        AnimatorID = resolver.AnimatorID;
    }
}
