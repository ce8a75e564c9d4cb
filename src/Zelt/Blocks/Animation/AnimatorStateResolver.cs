using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

/// <summary>The saved form of an <see cref="AnimatorState"/>.</summary>
[MessagePackObject]
public struct AnimatorStateResolver : IResolver<AnimatorStateResolver, AnimatorState>
{
    [Key(0)] public Dictionary<int, BoolParameterResolver>? BoolStates;

    /// <summary>Always empty: whole numbers are not stored.</summary>
    [Key(1)] public Dictionary<int, IntParameterResolver>? IntStates;
    [Key(2)] public Dictionary<int, FloatParameterResolver>? FloatStates;
    [Key(3)] public int AnimatorID;

    public static AnimatorStateResolver In(AnimatorState data) => data.Save();

    public readonly void Out(ref AnimatorState data) => data.Load(this);

    public readonly void Out(Entity entity) => entity.GetComponent<AnimatorStateComponent>().State.Load(this);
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
