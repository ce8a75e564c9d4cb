using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Helpers;

public static class EngineExtensions
{
    /// <summary>
    /// Finds the actor on the collider's object, or the one that is set on a
    /// <see cref="CollisionProvider"/> there. True with a null actor when the provider has none.
    /// </summary>
    public static bool TryGetActorFromCollision(this Script component, out Actor? actor)
    {
        actor = component.Host.Get<Actor>();
        if (actor is not null)
            return true;

        var provider = component.Host.Get<CollisionProvider>();
        actor = provider?.Actor;
        return provider is not null;
    }

    /// <summary>
    /// Finds the living entity that the collider belongs to. An entity marked as dead but still visible counts as living.
    /// </summary>
    public static bool TryGetEntityFromCollision(this Script component, [NotNullWhen(true)] out Entity? entity)
    {
        entity = component.TryGetActorFromCollision(out var actor) ? actor?.Entity : null;
        return entity.IsAlive();
    }

    public static T GetOrAddMonoComponent<T>(this SceneObject gameObject) where T : Script, new()
    {
        if (!gameObject.Exists)
            throw new InvalidOperationException($"{gameObject} is gone and gets no {typeof(T).Name}");

        return gameObject.Get<T>() ?? gameObject.Add<T>();
    }

    public static float GetRandomFloat(this Vector2 source) => GameEngine.Current.Chance.Between(source.X, source.Y);

    /// <summary>A random point in the bounds, with z = 0.</summary>
    public static Vector3 GetRandomPositionInBounds(this Bounds bounds) => new(
        GameEngine.Current.Chance.Between(bounds.Min.X, bounds.Max.X), GameEngine.Current.Chance.Between(bounds.Min.Y, bounds.Max.Y), 0);

    public static void RemoveDestroyedValues<TKey>(this Dictionary<TKey, SceneObject> dictionary) where TKey : notnull
    {
        // The standard dictionary allows removals while it is being enumerated.
        foreach (var (key, value) in dictionary)
        {
            if (value is not { Exists: true })
                dictionary.Remove(key);
        }
    }
}
