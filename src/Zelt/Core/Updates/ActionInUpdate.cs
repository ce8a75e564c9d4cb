namespace ZeltFramework.Core;

/// <summary>An action on its way to the main thread, and the news of its end on the way back.</summary>
public sealed class ActionInUpdate(Action? action) : IUpdatable
{
    // Whoever awaits goes on in a place of its own, never inside the update step.
    private readonly TaskCompletionSource completion = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public bool IsComplete => completion.Task.IsCompletedSuccessfully;

    public Task Completion => completion.Task;

    public void UpdateLocal()
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception exception)
        {
            completion.SetException(exception);
            throw;
        }

        completion.SetResult();
    }
}
