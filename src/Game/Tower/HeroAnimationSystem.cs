using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Tower", "Plays the hero's animations: standing, shooting, jumping for joy and dying")]
public sealed class HeroAnimationSystem : ViewPartSystem<SkeletonRenderer>,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>, IReactCommand<WeaponExecutedAbilityCommand>,
    IReactCommand<RejoiceCommand>
{
    [Required] public SkeltaAnimationMapComponent SkeltaAnimationMapComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        Play(AnimationIdentifierMap.Idle, loop: true);
    }

    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command) => Play(AnimationIdentifierMap.Die);

    public void CommandReact(WeaponExecutedAbilityCommand command)
    {
        if (command.AbilityTypeId == AbilityTypeIdentifierMap.FirstSkill)
            Play(AnimationIdentifierMap.Attack);
    }

    public void CommandReact(RejoiceCommand command)
    {
        Actor!.TryGetComponents(out VictoryJump[] jumps);
        foreach (var jump in jumps)
            jump.Jump(times: 2);
    }

    private void Play(int animationId, bool loop = false)
    {
        if (part is not null && SkeltaAnimationMapComponent.TryGetAnimationReferenceById(animationId, out var animation)
            && animation.Of(part) is { } movement)
            part.Play(animation.TrackIndex, movement, loop);
    }
}
