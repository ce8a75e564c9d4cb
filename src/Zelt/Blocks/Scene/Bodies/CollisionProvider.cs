using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Tells the actor's entity what the colliders of this script's object touch. A dead entity hears nothing.</summary>
public sealed class CollisionProvider : Script, IHaveActor, IContactListener
{
    /// <summary>Unless somebody sets another one, the nearest actor at or above this object.</summary>
    public Actor? Actor
    {
        get => field ??= Host.GetInParents<Actor>();
        set;
    }

    /// <summary>Takes the actor's colliders out of play: what lies on the default layer is met by nobody there.</summary>
    public static void Withdraw(Actor actor)
    {
        actor.TryGetComponents(out CollisionProvider[] providers);
        foreach (var provider in providers)
            provider.Host.Layer = 0;
    }

    public void ContactBegan(Collision2D contact)
    {
        if (contact.IsTrigger)
            Tell(new Trigger2dEnterCommand { Collider = contact.Other });
        else
            Tell(new Collision2dCommand { Collision = contact });
    }

    public void ContactEnded(Collision2D contact)
    {
        if (contact.IsTrigger)
            Tell(new Trigger2dExitCommand { Collider = contact.Other });
        else
            Tell(new Collision2dExitCommand { Collision = contact });
    }

    private void Tell<T>(T command) where T : struct, ICommand
    {
        if (Actor.IsAlive())
            Actor.Command(command);
    }
}
