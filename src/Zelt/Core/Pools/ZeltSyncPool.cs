using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Helpers;

/// <remarks>Released scripts are switched off but never destroyed.</remarks>
/// <param name="instantiate">Creates a new object under the given parent and returns its script.</param>
[Documentation("Helpers", "Poolable", "A pool of scripts on scene objects that are made from one template")]
public sealed class ZeltSyncPool<T>(Func<SceneObject?, T> instantiate) where T : Script
{
    private readonly Stack<T> pool = new(4);
    private readonly Queue<T> releaseQueue = new();

    /// <summary>The scripts that are in use.</summary>
    public ZeltList<T> Items { get; } = [];

    public T Get(SceneObject? parent)
    {
        while (pool.TryPop(out var pooled))
        {
            // The object was destroyed together with its last parent.
            if (!pooled.Host.Exists)
                continue;

            if (parent is { Exists: true })
                pooled.Host.SetParent(parent);
            pooled.Host.Active = true;
            Items.Add(pooled);
            return pooled;
        }

        var made = instantiate(parent);
        Items.Add(made);
        return made;
    }

    public T Get(Vector3 pos, Quaternion quaternion, SceneObject? parent)
    {
        var item = Get(parent);
        item.Host.Position = pos;
        item.Host.Rotation = quaternion;
        return item;
    }

    public void Release(T value, bool unparent)
    {
        SwitchOff(value, unparent);
        Return(value);
    }

    /// <summary>Switches the script off now; it can only be used again after <see cref="ProcessReleaseQueue"/>.</summary>
    public void ReleaseWithQueue(T value, bool unparent)
    {
        SwitchOff(value, unparent);
        releaseQueue.Enqueue(value);
    }

    public void ProcessReleaseQueue()
    {
        while (releaseQueue.TryDequeue(out var value))
            Return(value);
    }

    /// <summary>Releases all scripts that are in use. Those whose scene object was destroyed are forgotten.</summary>
    public void ReleaseAll(bool unparent)
    {
        foreach (var item in Items)
        {
            if (!item.Host.Exists)
                continue;

            SwitchOff(item, unparent);
            pool.Push(item);
        }

        Items.Clear();
    }

    // A script that is not in use is in the pool already. Adding it twice would hand it out twice.
    private void Return(T value)
    {
        var index = Items.IndexOf(value);
        if (index < 0)
            return;

        Items.RemoveAtSwap(index);
        pool.Push(value);
    }

    private static void SwitchOff(T value, bool unparent)
    {
        if (unparent)
            value.Host.SetParent(null);
        value.Host.Active = false;
    }
}
