namespace ZeltFramework.Core;

public interface ICounter
{
    int Id { get; }
}

/// <summary>A number of an entity, found by its identifier.</summary>
public interface ICounter<T> : ICounter
{
    T Value { get; }

    void SetValue(T value);

    /// <summary>Adds to the value.</summary>
    void ChangeValue(T value);
}

/// <summary>A plain counter without limits, which reports no changes.</summary>
public sealed class DefaultFloatCounter : ICounter<float>
{
    public float Value { get; private set; }

    public int Id { get; set; }

    public void SetValue(float value) => Value = value;

    public void ChangeValue(float value) => Value += value;
}

/// <summary>A plain counter, which reports no changes. It stops at the largest and smallest int instead of overflowing.</summary>
public class DefaultIntCounter : ICounter<int>
{
    public int Value { get; private set; }

    public int Id { get; set; }

    public void SetValue(int value) => Value = value;

    public void ChangeValue(int value) => Value = int.CreateSaturating((long)Value + value);
}
