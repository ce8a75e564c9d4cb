using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Commands;

/// <summary>Destroys the entity at the end of the frame. Until then it lives and gets commands as before.</summary>
public struct DestroyEntityWorldCommand : IGlobalCommand
{
    public Entity Entity;
}

/// <summary>
/// Sent to an entity, it says that the entity's actor is about to be removed. Sent to the world, it
/// asks to return the actor's object to its pool at the end of the frame.
/// </summary>
public struct DeleteActorCommand : IGlobalCommand
{
    public Actor Actor;
}

/// <summary>Adds the component to the entity at the end of the frame, after all removals.</summary>
public struct AddZeltComponentWorldCommand : IGlobalCommand
{
    public IComponent Component;
    public Entity Entity;
}

/// <summary>Removes the component from its owner at the end of the frame.</summary>
public struct RemoveZeltComponentWorldCommand : IGlobalCommand
{
    public IComponent Component;
}

[Documentation("Zelt", "An actor's entity is being disposed, so its view is no longer needed; no system reacts to it")]
public struct ActorViewDisposedCommand : IGlobalCommand
{
    public Actor Actor;
}
