using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The scene script that hosts an entity.</summary>
[ScriptOrder(-100)]
public class Actor : Script
{
    public Entity? Entity;

    public SceneObject SceneObject => Host;

    /// <summary>Sends to the hosted entity; an actor without one fails.</summary>
    public void Command<T>(T command) where T : struct, ICommand => Entity!.Command(command);

    /// <summary>A script of the actor's object, or of its children too, inactive ones included. Only a living entity's actor finds any.</summary>
    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component, bool lookInChildsToo = false) where T : class
    {
        component = Entity is not { IsAlive: true, IsDisposed: false } ? null : lookInChildsToo ? Host.GetInTree<T>() : Host.Get<T>();
        return component != null;
    }

    /// <summary>Every such script of the actor's object and its children, inactive ones included.</summary>
    public bool TryGetComponents<T>(out T[] components) where T : class
    {
        var found = new List<T>();
        Host.GetAllInTree(found);
        components = [.. found];
        return found.Count > 0;
    }
}
