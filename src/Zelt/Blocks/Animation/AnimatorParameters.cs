using SceneEngine;

namespace Components;

/// <summary>A parameter of an animator, with its identifier.</summary>
public abstract class AnimatorParameter(int parameterAnimatorHashCode)
{
    public readonly int ParameterAnimatorHashCode = parameterAnimatorHashCode;

    public Animator Animator { get; set; } = null!;

    public bool IsDirty { get; set; }
}

public abstract class AnimatorParameter<T>(int id, T value) : AnimatorParameter(id)
{
    public T Value { get; private set; } = value;

    public void Set(T value)
    {
        IsDirty = true;
        Value = value;
        SetValueToAnimator();
    }

    public abstract void SetValueToAnimator();
}

public sealed class BoolParameter(int id, bool value = false) : AnimatorParameter<bool>(id, value)
{
    public override void SetValueToAnimator() => Animator.SetBool(ParameterAnimatorHashCode, Value);
}

public sealed class IntParameter(int id, int value = 0) : AnimatorParameter<int>(id, value)
{
    public override void SetValueToAnimator() => Animator.SetInt(ParameterAnimatorHashCode, Value);
}

public sealed class FloatParameter(int id, float value = 0) : AnimatorParameter<float>(id, value)
{
    public override void SetValueToAnimator() => Animator.SetFloat(ParameterAnimatorHashCode, Value);
}
