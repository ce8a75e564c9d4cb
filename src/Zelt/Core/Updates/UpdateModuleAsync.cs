namespace ZeltFramework.Core;

/// <summary>
/// Calls its objects on worker threads, one thread for each interval in use. The code that creates the module has to dispose it.
/// </summary>
public sealed class UpdateModuleAsync : IRegisterUpdate<IAsyncUpdatable>, IDisposable
{
    private readonly List<TaskContainer> taskContainers = new(8);

    public void Register(IAsyncUpdatable updatable, bool add)
    {
        var interval = updatable.IntervalInMilliseconds;
        var container = taskContainers.Find(container => container.TimeDelay == interval);
        if (!add)
        {
            container?.RemoveFromUpdate(updatable);
            return;
        }

        if (container is null)
            taskContainers.Add(container = new TaskContainer(interval));

        container.AddToUpdate(updatable);
    }

    public void Dispose()
    {
        foreach (var container in taskContainers)
            container.Cancel();
    }
}
