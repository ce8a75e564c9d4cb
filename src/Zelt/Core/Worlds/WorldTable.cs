namespace ZeltFramework.Core;

/// <summary>
/// An object for each world, by the index of the world; null until the world needs one. The world's end removes the object, and disposes one
/// that is disposable, so that the next world with this index starts without it.
/// </summary>
public sealed class WorldTable<T> : ZeltList<T?> where T : class, new()
{
    public WorldTable() => World.Ended += index =>
    {
        (Find(index) as IDisposable)?.Dispose();
        if (index < Count)
            this[index] = null;
    };

    public T? Find(int world) => world < Count ? Data[world] : null;

    public T FindOrAdd(int world)
    {
        if (Find(world) is null)
            AddToIndex(new T(), world);

        return Data[world]!;
    }
}
