using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>Calls every object at that object's own interval, timed by the engine.</summary>
public sealed class UpdateModuleCustom : IRegisterUpdate<ICustomUpdatable>
{
    private readonly Dictionary<ICustomUpdatable, CancellationTokenSource> customUpdatables = new(8);
    private readonly IEngineHost owner;

    public UpdateModuleCustom(IEngineHost owner)
    {
        ArgumentNullException.ThrowIfNull(owner);
        this.owner = owner;
    }

    /// <summary>Adding an object that is running already stops it, just like removing it.</summary>
    public void Register(ICustomUpdatable updatable, bool add)
    {
        if (customUpdatables.Remove(updatable, out var running))
        {
            running.Cancel();
        }
        else if (add)
        {
            var stop = new CancellationTokenSource();
            customUpdatables.Add(updatable, stop);
            _ = Loop(updatable, stop.Token);
        }
    }

    private async Task Loop(ICustomUpdatable updatable, CancellationToken stop)
    {
        while (true)
        {
            await owner.Wait(updatable.Interval, stop);
            if (stop.IsCancellationRequested)
                return;

            try
            {
                updatable.UpdateCustom();
            }
            catch (Exception exception)
            {
                ZeltDebug.LogError($"interval call of {updatable.GetType().Name}: {exception}");
            }
        }
    }
}
