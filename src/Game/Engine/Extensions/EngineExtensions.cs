using Components;
using SceneEngine;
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

    public static T GetOrAddMonoComponent<T>(this SceneObject gameObject) where T : Script, new()
    {
        if (!gameObject.Exists)
            throw new InvalidOperationException($"{gameObject} is gone and gets no {typeof(T).Name}");

        return gameObject.Get<T>() ?? gameObject.Add<T>();
    }
}
