using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>The idle scene objects of one template. The one that has waited longest goes out first.</summary>
public sealed class ZeltPool(ObjectTemplate template, int maxCount = 512) : IDisposable
{
    private readonly Queue<PooledObject> queue = new();

    public ObjectTemplate Template => template;

    /// <summary>An object at that place of the world, as active as it was left, or else a new one.</summary>
    /// <param name="cancellationToken">Stops only the making of a new one.</param>
    public SceneObject Get(Vector3 position, Quaternion rotation, SceneObject? transform, CancellationToken cancellationToken = default)
    {
        while (queue.TryDequeue(out var pooled))
        {
            pooled.IsInPool = false;
            var idle = pooled.Host;
            if (idle.IsDoomed)
                continue;

            idle.SetParent(transform, keepWorldPose: false);
            pooled.Renew();
            idle.Position = position;
            idle.Rotation = rotation;
            return idle;
        }

        cancellationToken.ThrowIfCancellationRequested();
        var made = template.Instantiate(GameEngine.Current, position, rotation, transform);
        made.Add(new PooledObject(this, made));
        return made;
    }

    /// <summary>Takes an object that came from here. One that is here already stays once; too many are destroyed.</summary>
    public void Release(PooledObject pooledObj)
    {
        if (pooledObj.IsInPool || pooledObj.Host.IsDoomed)
            return;

        if (queue.Count > maxCount)
        {
            pooledObj.Host.Destroy();
            return;
        }

        pooledObj.IsInPool = true;
        queue.Enqueue(pooledObj);
    }

    public void Dispose()
    {
        foreach (var pooled in queue)
            pooled.Host.Destroy();

        queue.Clear();
    }
}
