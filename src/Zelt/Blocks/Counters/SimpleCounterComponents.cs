using System.Numerics;
using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A number of an entity, without limits. Changes are not reported.</summary>
public abstract class SimpleCounterBaseComponent<T> : BaseComponent, ICounter<T> where T : struct, INumber<T>
{
    public abstract int Id { get; }

    public abstract T Value { get; protected set; }

    public void SetValue(T value) => Value = value;

    public virtual void ChangeValue(T value) => Value += value;
}

public abstract class SimpleFloatCounterBaseComponent : SimpleCounterBaseComponent<float>
{
    [Stored] protected float value;

    public override float Value { get => value; protected set => this.value = value; }
}

/// <inheritdoc cref="DefaultIntCounter"/>
public abstract class SimpleIntCounterBaseComponent : SimpleCounterBaseComponent<int>
{
    [Stored] protected int value;

    public override int Value { get => value; protected set => this.value = value; }

    public override void ChangeValue(int value) => Value = Sum(value);

    protected int Sum(int added) => int.CreateSaturating((long)Value + added);
}

/// <summary>Sends the entity a command before ChangeValue changes the value, so listeners still find the old one.</summary>
public abstract class SimpleIntCounterWithDiffBaseComponent : SimpleIntCounterBaseComponent
{
    public override void ChangeValue(int value)
    {
        Owner.Command(new DiffCounterCommand<int> { Id = Id, Value = Sum(value), PreviousValue = Value });
        base.ChangeValue(value);
    }
}
