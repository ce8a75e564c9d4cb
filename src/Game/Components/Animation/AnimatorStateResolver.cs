using MessagePack;
using ZeltFramework.Core;

namespace Components;

/// <summary>The saved form of an <see cref="AnimatorState"/>.</summary>
[MessagePackObject]
public struct AnimatorStateResolver
{
    [Key(0)] public Dictionary<int, BoolParameterResolver> BoolStates;

    /// <summary>Always empty: nobody keeps whole numbers.</summary>
    [Key(1)] public Dictionary<int, IntParameterResolver> IntStates;
    [Key(2)] public Dictionary<int, FloatParameterResolver> FloatStates;
    [Key(3)] public int AnimatorID;

    public AnimatorStateResolver In(ref AnimatorState state)
    {
        IntStates = [];
        state.Save(ref this);
        return this;
    }

    public void Out(ref AnimatorState state) => state.Load(ref this);

    public void Out(ref Entity entity) => entity.GetComponent<AnimatorStateComponent>().State.Load(ref this);
}

[MessagePackObject]
public struct BoolParameterResolver
{
    [Key(0)] public bool Value;
}

[MessagePackObject]
public struct IntParameterResolver
{
    [Key(0)] public int Value;
}

[MessagePackObject]
public struct FloatParameterResolver
{
    [Key(0)] public float Value;
}
