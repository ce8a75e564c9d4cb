using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>Remembers from which pool its object came, and how that object and all below it stood when they were new.</summary>
public sealed class PooledObject : Script
{
    private readonly List<(SceneObject Part, Vector3 Position, Quaternion Rotation, Vector3 Scale)> parts = [];

    public PooledObject(ZeltPool pool, SceneObject view)
    {
        Pool = pool;
        Remember(view);
    }

    public ZeltPool Pool { get; }

    public bool IsInPool { get; internal set; }

    /// <summary>The last user may have left the view in the middle of a movement.</summary>
    internal void Renew()
    {
        foreach (var (part, position, rotation, scale) in parts)
        {
            part.KillTweens();
            part.LocalRotation = rotation;
            part.LocalScale = scale;
            // A rectangle has its place from the size of the one above, which may be another by now.
            if (part.Get<CanvasRect>() is null)
                part.LocalPosition = position;
        }
    }

    private void Remember(SceneObject part)
    {
        parts.Add((part, part.LocalPosition, part.LocalRotation, part.LocalScale));
        foreach (var child in part.Children)
            Remember(child);
    }
}
