using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The scene script that hosts an entity.</summary>
public class Actor : Script
{
    public Entity? Entity;

    public SceneObject SceneObject => Host;

    /// <summary>Sends to the hosted entity; an actor without one fails.</summary>
    public void Command<T>(T command) where T : struct, ICommand => Entity!.Command(command);
}
