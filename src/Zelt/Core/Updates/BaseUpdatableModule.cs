namespace ZeltFramework.Core;

/// <summary>
/// The entries of one update interface. Edits wait in queues until the module's next walk, additions before removals,
/// so a walk never sees its list change. Entries of a dead or paused owner are skipped and stay; one that leaves its living owner isn't
/// called again.
/// </summary>
public abstract class BaseUpdatableModule<T> : IRegisterUpdate<T>, IDisposable where T : class, IRegisterUpdatable
{
    /// <summary>After so many without a failure the same one is news again.</summary>
    private const int WalksOfPeace = 60;

    protected readonly ZeltList<T> updatables = new(128);
    protected readonly ZeltList<UpdateWithOwnerContainer> updateOnEntities = new(128);

    private readonly Queue<UpdateWithOwnerContainer> addWithOwnersQueue = new(16);
    private readonly Queue<(T Updatable, bool HasLeft)> removeWithOwnersQueue = new(16);
    private readonly Queue<T> addUpdatablesQueue = new(16);
    private readonly Queue<T> removeUpdatablesQueue = new(16);

    private int walks;

    public bool IsDirty { get; private set; }

    /// <summary>Then whoever <see cref="IStopsWithTime"/> is skipped.</summary>
    public bool IsTimeStanding { get; set; }

    /// <summary>Whoever is entered twice is called twice. The owner is read now and must be set.</summary>
    public void Register(T updatable, bool add)
    {
        if (updatable is IHaveOwner haveOwner)
        {
            if (add)
                addWithOwnersQueue.Enqueue(new UpdateWithOwnerContainer(haveOwner.Owner, updatable));
            else
                Leave(updatable);
        }
        else
        {
            (add ? addUpdatablesQueue : removeUpdatablesQueue).Enqueue(updatable);
        }

        IsDirty = true;
    }

    public void ProcessAddRemove()
    {
        if (!IsDirty)
            return;

        while (addWithOwnersQueue.TryDequeue(out var added))
            updateOnEntities.Add(added);
        while (addUpdatablesQueue.TryDequeue(out var added))
            updatables.Add(added);
        while (removeWithOwnersQueue.TryDequeue(out var removed))
            updateOnEntities.RemoveAtSwap(IndexWithOwner(removed.Updatable, removed.HasLeft));
        while (removeUpdatablesQueue.TryDequeue(out var removed))
            updatables.RemoveSwap(removed);

        AfterAddOrRemove();
        IsDirty = false;
    }

    public void Dispose()
    {
        updatables.Clear();
        updateOnEntities.Clear();
        addWithOwnersQueue.Clear();
        removeWithOwnersQueue.Clear();
        addUpdatablesQueue.Clear();
        removeUpdatablesQueue.Clear();
    }

    /// <summary>Runs after every batch of edits.</summary>
    protected virtual void AfterAddOrRemove()
    {
    }

    /// <summary>Applies the waiting edits, then calls the entries with owners and after them the plain ones.</summary>
    protected void Walk<TCall>(TCall call) where TCall : struct, IUpdateCall<T>
    {
        ProcessAddRemove();
        walks++;

        // The lists only change between walks; the count is asked anew because an entry may dispose the whole world.
        // A try around each call would slow them all: a failure ends the inner loop, and the outer one goes on behind it.
        for (var i = 0; i < updateOnEntities.Count; i++)
        {
            try
            {
                for (; i < updateOnEntities.Count; i++)
                {
                    ref var entry = ref updateOnEntities[i];
                    if (entry.Entity is { IsAlive: true, IsPaused: false } && !(IsTimeStanding && entry.StopsWithTime))
                        call.Update(entry.Updatable);
                }
            }
            catch (Exception exception)
            {
                updateOnEntities.Data[i].Report(exception, walks);
            }
        }

        for (var i = 0; i < updatables.Count; i++)
        {
            try
            {
                call.Update(updatables[i]);
            }
            catch (Exception exception)
            {
                Hook.Report(updatables.Data[i], exception);
            }
        }
    }

    private void Leave(T updatable)
    {
        // A removed system has given its members back, so a walk under way must not reach it. Death makes the walk pass it over anyway.
        var index = ((IHaveOwner)updatable).Owner.IsAlive() ? IndexWithOwner(updatable, hasLeft: false) : -1;
        if (index >= 0)
            updateOnEntities[index].Entity = null;
        removeWithOwnersQueue.Enqueue((updatable, index >= 0));
    }

    // An entity's death takes a dozen entries out of thousands, so first comes the quick search for the very object.
    // Who left and came back before the next walk stands in the list twice.
    private int IndexWithOwner(T updatable, bool hasLeft)
    {
        var entries = updateOnEntities.Data.AsSpan(0, updateOnEntities.Count);
        for (var i = 0; i < entries.Length; i++)
            if (ReferenceEquals(entries[i].Updatable, updatable) && entries[i].Entity is null == hasLeft)
                return i;

        for (var i = 0; i < entries.Length; i++)
            if (entries[i].Updatable.Equals(updatable) && entries[i].Entity is null == hasLeft)
                return i;

        return -1;
    }

    protected struct UpdateWithOwnerContainer(Entity entity, T updatable)
    {
        /// <summary>Null for who has left and still stands in the list.</summary>
        public Entity? Entity = entity;

        public readonly T Updatable = updatable;

        public readonly bool StopsWithTime = updatable is IStopsWithTime;

        private string? lastFailure;
        private int walkOfFailure;

        /// <summary>Who fails in every frame does it in the same way and is logged once, until it has gone well for a while.</summary>
        public void Report(Exception exception, int walk)
        {
            var failure = exception.ToString();
            if (lastFailure != failure || walk - walkOfFailure > WalksOfPeace)
                Hook.Report(Updatable, exception);
            (lastFailure, walkOfFailure) = (failure, walk);
        }
    }
}

/// <summary>How a module calls one entry. A struct, so that the compiler writes the call into the walk.</summary>
public interface IUpdateCall<in T>
{
    void Update(T updatable);
}
