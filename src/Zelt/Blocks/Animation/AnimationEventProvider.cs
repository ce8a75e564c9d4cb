using Commands;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Sends the actor's entity the events of all clips that the animator on this object plays.
/// Sends nothing once the entity is destroyed.
/// </summary>
public sealed class AnimationEventProvider : Script, IHaveActor, IClipListener
{
    public Actor? Actor { get; set; }

    public void Hear(ClipEvent passed)
    {
        if (!Actor.IsAlive())
            return;

        switch (passed.Parameter)
        {
            case AnimationEventIdentifier single:
                SendAnimationEvent(single);
                break;
            case AnimationStateEventBluePrint ofState:
                SendStateAnimationEvent(ofState);
                break;
            case MultiAnimationEventBluePrint several:
                SendMultiAnimationEvent(several);
                break;
        }
    }

    public void SendAnimationEvent(AnimationEventIdentifier identifier) => Actor!.Command(new AnimationEventCommand { Id = identifier.Id });

    public void SendStateAnimationEvent(AnimationStateEventBluePrint bluePrint) => Actor!.Command(new EventStateAnimationCommand
    {
        AnimationId = bluePrint.AnimationEvent.Id,
        StateId = bluePrint.AnimatorStateIdentifier.Id,
    });

    public void SendMultiAnimationEvent(MultiAnimationEventBluePrint bluePrint)
    {
        foreach (var identifier in bluePrint.AnimationEvents)
            SendAnimationEvent(identifier);
        foreach (var ofState in bluePrint.AnimationStateEvents)
            SendStateAnimationEvent(ofState);
    }
}
