using System.Diagnostics.CodeAnalysis;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Helpers;

public static class EngineExtensions
{
    /// <summary>
    /// The actor on the collider's object, or the one that a <see cref="CollisionProvider"/> there names. True with an empty actor when
    /// the provider has none.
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

    /// <summary>The living entity that the collider belongs to; one that has died but is still to be seen counts too.</summary>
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
}
