using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>The idle scene objects of one template. The one that has waited longest goes out first.</summary>
public sealed class ZeltPool(ObjectTemplate template, int maxCount = 512) : IDisposable
{
    private readonly Queue<PooledObject> queue = new();
    private int maxCount = maxCount;
    private bool isDisposed;

    public ObjectTemplate Template => template;

    /// <summary>How many idle objects may wait here besides the last one that came.</summary>
    public void SetMaxCount(int count) => maxCount = count;

    /// <summary>An object at that place of the world, new or as new, and still switched off.</summary>
    /// <param name="cancellationToken">Stops only the making of a new one.</param>
    public SceneObject Get(Vector3 position, Quaternion rotation, SceneObject? transform, CancellationToken cancellationToken = default)
    {
        var view = TakeIdle() ?? Make(cancellationToken);
        view.SetParent(transform, keepWorldPose: false);
        view.Position = position;
        view.Rotation = rotation;
        return view;
    }

    /// <summary>
    /// Takes an object that came from here and is switched off. One that is here already stays once. Too many are destroyed, and so are
    /// those that outlive the pool.
    /// </summary>
    public void Release(PooledObject pooledObj)
    {
        if (pooledObj.IsInPool || pooledObj.Host.IsDoomed)
            return;

        if (isDisposed || queue.Count > maxCount)
        {
            pooledObj.Host.Destroy();
            return;
        }

        // Its scripts' last words may ask for another view of this kind, so it comes to the others only after them.
        pooledObj.IsInPool = true;
        pooledObj.End();
        queue.Enqueue(pooledObj);
    }

    public void Dispose()
    {
        isDisposed = true;
        foreach (var pooled in queue)
            pooled.Host.Destroy();

        queue.Clear();
    }

    private SceneObject? TakeIdle()
    {
        while (queue.TryDequeue(out var idle))
        {
            idle.IsInPool = false;
            if (idle.Renew())
                return idle.Host;

            idle.Host.Destroy();
        }

        return null;
    }

    private SceneObject Make(CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        return template.Instantiate(GameEngine.Current, new PooledObject(this));
    }
}
