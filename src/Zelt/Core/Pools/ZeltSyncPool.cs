using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Helpers;

/// <remarks>Released scripts are switched off, and none is ever destroyed.</remarks>
/// <param name="instantiate">Makes a new object from the template under the parent and gives its script.</param>
[Documentation("Helpers", "Poolable", "Scripts on scene objects of one template, used again and again")]
public sealed class ZeltSyncPool<T>(Func<SceneObject?, T> instantiate) where T : Script
{
    private readonly Stack<T> pool = new(4);
    private readonly Queue<T> releaseQueue = new();

    /// <summary>What was handed out and is not released yet.</summary>
    public ZeltList<T> Items { get; } = [];

    public T Get(SceneObject? parent)
    {
        while (pool.TryPop(out var pooled))
        {
            // It went with the parent that it was left under.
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

    /// <summary>Switches off now; the item counts as handed out until <see cref="ProcessReleaseQueue"/>.</summary>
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

    /// <summary>Forgets the items whose scene object is gone.</summary>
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

    // What is no longer handed out lies in the pool already; twice there, it would get two users at once.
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
