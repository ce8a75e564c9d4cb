using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Plays the animations of an enemy that shoots, and sends an <see cref="AnimationEventCommand"/> when the shot has to be fired.
/// </summary>
public abstract class BaseShooterAnimationSystem : BaseEnemyAnimationSystem, IReactCommand<SetAnimationCommand>
{
    private const string Shot = "attack";

    private readonly Queue<int> animationQueue = new();

    /// <summary>The enemy's name in warnings.</summary>
    protected virtual string Name => Owner.ID;

    public override void InitSystem()
    {
        Forget();
        base.InitSystem();
        if (part is not null)
            part.Passed += React;
    }

    public void CommandReact(SetAnimationCommand command)
    {
        if (command.AnimationId != AnimationIdentifierMap.Attack)
            Play(command.AnimationId);
        else if (ChooseAttack() is { } attack && Begin(attack))
            animationQueue.Enqueue(attack);
    }

    public override void Reset()
    {
        Forget();
        base.Reset();
    }

    /// <summary>The animation of the next attack; null for none.</summary>
    protected abstract int? ChooseAttack();

    private void React(string passed)
    {
        if (passed != Shot)
            return;

        if (animationQueue.TryDequeue(out var attack))
            Owner.Command(new AnimationEventCommand { Id = attack });
        else
            ZeltDebug.LogWarning($"[{Name}]: No animation in queue");
    }

    private void Forget()
    {
        animationQueue.Clear();
        if (part is not null)
            part.Passed -= React;
    }
}
