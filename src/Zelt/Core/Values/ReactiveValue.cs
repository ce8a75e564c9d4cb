namespace ZeltFramework.Core.Helpers;

/// <summary>A value that tells its subscribers when it changes.</summary>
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

    /// <summary>Sends the value to the subscribers, whether or not it has changed.</summary>
    public void Signal() => OnChange?.Invoke(currentState);

    /// <summary>Removes all subscribers. The value can still be used.</summary>
    public void Dispose() => OnChange = null;
}
