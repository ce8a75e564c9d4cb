namespace ZeltFramework.Core;

/// <summary>Calls everyone once at the world's start and late start; whoever comes later is called at once.</summary>
public sealed class UpdateModuleGlobalStart : IGlobalStart, IRegisterUpdate<IGlobalStart>, IRegisterUpdate<ILateStart>, IDisposable
{
    private readonly Queue<IGlobalStart> globalStartups = new(64);
    private readonly Queue<ILateStart> lateStartups = new(64);

    public bool IsStarted { get; private set; }

    public bool IsLateStarted { get; private set; }

    /// <summary>A removal changes nothing: who waits for the start gets it, unless it is a system that has ended.</summary>
    public void Register(IGlobalStart updatable, bool add)
    {
        if (!add)
            return;

        if (IsStarted)
            Hook.Call(updatable, static updatable => updatable.GlobalStart());
        else
            globalStartups.Enqueue(updatable);
    }

    /// <inheritdoc cref="Register(IGlobalStart, bool)"/>
    public void Register(ILateStart updatable, bool add)
    {
        if (!add)
            return;

        if (IsLateStarted)
            Hook.Call(updatable, static updatable => updatable.LateStart());
        else
            lateStartups.Enqueue(updatable);
    }

    public void GlobalStart()
    {
        // First the flag: who is registered by one of these calls starts at once.
        IsStarted = true;
        while (globalStartups.TryDequeue(out var startup))
        {
            if (startup is not ISystem { IsDisposed: true })
                Hook.Call(startup, static startup => startup.GlobalStart());
        }
    }

    public void LateStart()
    {
        IsLateStarted = true;
        while (lateStartups.TryDequeue(out var startup))
        {
            if (startup is not ISystem { IsDisposed: true })
                Hook.Call(startup, static startup => startup.LateStart());
        }
    }

    public void Dispose()
    {
        globalStartups.Clear();
        lateStartups.Clear();
    }
}
