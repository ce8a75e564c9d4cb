namespace ZeltFramework.Core.Helpers;

/// <summary>A value that tells its subscribers when it becomes another one.</summary>
public class ReactiveValue<T>(T defaultValue) : IDisposable
{
    private T currentState = defaultValue;

    public ReactiveValue() : this(default!)
    {
    }

    public event Action<T>? OnChange;

    public virtual T CurrentValue
    {
        get => currentState;
        set
        {
            if (EqualityComparer<T>.Default.Equals(currentState, value))
                return;

            currentState = value;
            Signal();
        }
    }

    /// <summary>Tells the subscribers the value, changed or not.</summary>
    public void Signal() => OnChange?.Invoke(currentState);

    /// <summary>Drops all subscribers. The value lives on.</summary>
    public void Dispose() => OnChange = null;
}
