using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Commands;

/// <summary>Destroys the entity at the end of the frame; until then it lives and hears commands as before.</summary>
public struct DestroyEntityWorldCommand : IGlobalCommand
{
    public Entity Entity;
}

/// <summary>To the entity: its actor is about to go. To the world: give the actor's object back at the end of the frame.</summary>
public struct DeleteActorCommand : IGlobalCommand
{
    public Actor Actor;
}

/// <summary>Puts the component onto the entity at the end of the frame, after all removals.</summary>
public struct AddZeltComponentWorldCommand : IGlobalCommand
{
    public IComponent Component;
    public Entity Entity;
}

/// <summary>Takes the component off its owner at the end of the frame.</summary>
public struct RemoveZeltComponentWorldCommand : IGlobalCommand
{
    public IComponent Component;
}

[Documentation("Zelt", "An actor's view is gone")]
public struct ActorViewDisposedCommand : IGlobalCommand
{
    public Actor Actor;
}
