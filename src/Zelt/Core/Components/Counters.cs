namespace ZeltFramework.Core;

public interface ICounter
{
    int Id { get; }
}

/// <summary>A number that an entity has under an identifier.</summary>
public interface ICounter<T> : ICounter
{
    T Value { get; }

    void SetValue(T value);

    /// <summary>Adds to the value.</summary>
    void ChangeValue(T value);
}

/// <summary>A plain counter: no limits, and nobody is told of a change.</summary>
public sealed class DefaultFloatCounter : ICounter<float>
{
    public float Value { get; private set; }

    public int Id { get; set; }

    public void SetValue(float value) => Value = value;

    public void ChangeValue(float value) => Value += value;
}

/// <summary>A plain counter: nobody is told of a change. At the end of the whole numbers it stands still.</summary>
public class DefaultIntCounter : ICounter<int>
{
    public int Value { get; private set; }

    public int Id { get; set; }

    public void SetValue(int value) => Value = value;

    public void ChangeValue(int value) => Value = int.CreateSaturating((long)Value + value);
}
