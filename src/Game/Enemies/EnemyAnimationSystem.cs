using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Plays an enemy's animations: walking, attacking, jumping and dying")]
public sealed class EnemyAnimationSystem : BaseEnemyAnimationSystem, IReactCommand<AttackBeginCommand>, IReactCommand<AnimationEventCommand>
{
    public override void InitSystem()
    {
        base.InitSystem();
        if (!Owner.ContainsMask<IsDeadTagComponent>())
        {
            if (part is not null)
                part.Speed = part.Engine.LooksChance.Between(0.85f, 1.15f);
            return;
        }

        ZeltDebug.LogError($"{Owner.Index} has dead tag on init");
        Begin(AnimationIdentifierMap.Die);
    }

    public void CommandReact(AttackBeginCommand command) => Play(AnimationIdentifierMap.Attack);

    public void CommandReact(AnimationEventCommand command)
    {
        if (command.Id == AnimationEventIdentifierMap.StartJump)
            Play(AnimationIdentifierMap.Jumping);
        else if (command.Id == AnimationEventIdentifierMap.EndJump
            && SkeltaAnimationMapComponent.TryGetAnimationReferenceById(AnimationIdentifierMap.Jumping, out var jumping))
            part?.Clear(jumping.TrackIndex);
    }
}
