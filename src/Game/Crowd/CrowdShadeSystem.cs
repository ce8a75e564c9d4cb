using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Nobody could tell in a heap who has to die first. After a victory all are in full light again.</remarks>
[Documentation("Enemy", "Visual", "Draws whoever strikes the tower in front of all others, and small ones before the big one at whose feet they stand. Whoever waits does so calmly, and in a crowd darker")]
public sealed class CrowdShadeSystem : ViewPartSystem<HitGlow>, IUpdatable,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    /// <summary>Whoever strikes gets this much on top of his sorting order. That is more than any walker has who waits.</summary>
    private const int StepToTheFront = 25;

    /// <summary>
    /// The same for small ones at a big one's feet, also when he strikes: behind him they would be nothing but boots. Those who climb stay
    /// behind him, for they are as high as his face.
    /// </summary>
    private const int StepBeforeBigOnes = 60;

    /// <summary>The sorting orders of the row at the back and of the one in front.</summary>
    private const int LastRow = 10, FirstRow = 30;

    /// <summary>How much of the shade falls on the first row, so that one row stands out from the next.</summary>
    private const float ShadeOfFirstRow = 0.45f;

    /// <summary>Up to so many enemies nobody is darkened, and from so many on everybody who waits.</summary>
    private const int Few = 8, Many = 16;

    // Parts of the way per second.
    private const float IntoLight = 8, IntoShade = 2;

    /// <summary>Light enough that nobody looks burnt, or like another kind.</summary>
    private static readonly Colour Shade = new(0xD0, 0xCE, 0xE8);

    /// <summary>Only those in front have a light rim: in a heap of many rims nobody sees the figures.</summary>
    private static readonly Colour ShadeOfRim = new(0x58, 0x50, 0x80);

    /// <summary>How fast somebody treads on the spot who waits behind others.</summary>
    private const float Calm = 0.45f;

    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    private EntitiesFilter enemies = null!;
    private SkeletonRenderer? figure;
    private WalkerStance? stance;

    /// <summary>What is on top of his sorting order now.</summary>
    private int steps;

    /// <summary>The speed of his animations while he waits for nobody; null while he doesn't wait.</summary>
    private float? ownSpeed;

    /// <summary>0 in full light, 1 in the deepest shade.</summary>
    private float depth;

    public override void InitSystem()
    {
        base.InitSystem();
        enemies = EntityManager.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>());
        figure = part?.Host.Get<SkeletonRenderer>();
        stance = Actor?.SceneObject.Get<WalkerStance>();
        (steps, depth) = (0, 0);
        if (figure is not null)
            Show();
    }

    public void UpdateLocal()
    {
        if (figure is null || Owner.ContainsMask<IsDeadTagComponent>())
            return;

        var isDecided = BattleOutcomeComponent.IsDecided;
        var strikes = Owner.ContainsMask<StopedByBarrierTagComponent>();
        if (!isDecided)
        {
            var wanted = (strikes ? StepToTheFront : 0) + (stance is { IsAtBigFeet: true } ? StepBeforeBigOnes : 0);
            figure.SortingOrder += wanted - steps;
            steps = wanted;
        }

        Tread(isCalm: !isDecided && !strikes && Owner.ContainsMask<StoppedByEnemyTagComponent>()
            && !Owner.ContainsMask<JumpingInProgressTagComponent>() && !Owner.ContainsMask<FallingInProgressTagComponent>());

        // Who shoots from afar is lit while he does it.
        var isLit = BattleOutcomeComponent.Outcome == BattleOutcome.Won || strikes || Owner.ContainsMask<VisualInProgressComponent>();
        Approach(isLit ? 0 : DepthInCrowd(stance is { IsAtBigFeet: true } ? FirstRow : figure.SortingOrder - steps));
    }

    /// <summary>Everybody sees who falls. If heat has killed him, he turns dark only after this.</summary>
    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command)
    {
        Tread(isCalm: false);
        depth = 0;
        if (figure is not null)
            Show();
    }

    public override void Reset()
    {
        Tread(isCalm: false);
        (figure, stance) = (null, null);
        base.Reset();
    }

    private void Tread(bool isCalm)
    {
        if (figure is null || isCalm == ownSpeed.HasValue)
            return;

        (figure.Speed, ownSpeed) = isCalm ? (figure.Speed * Calm, figure.Speed) : (ownSpeed!.Value, default(float?));
    }

    private float DepthInCrowd(int order)
    {
        var crowd = Math.Clamp((enemies.Count - Few) / (float)(Many - Few), 0, 1);
        return crowd * float.Lerp(1, ShadeOfFirstRow, Math.Clamp((order - LastRow) / (float)(FirstRow - LastRow), 0, 1));
    }

    private void Approach(float wanted)
    {
        if (depth == wanted)
            return;

        var delta = GameEngine.Current.Clock.Delta;
        depth = wanted < depth ? Math.Max(wanted, depth - IntoLight * delta) : Math.Min(wanted, depth + IntoShade * delta);
        Show();
    }

    private void Show()
    {
        part!.Stand(Colour.Between(Colour.White, Shade, depth));
        figure!.Rim = Colour.Between(Colour.White, ShadeOfRim, depth);
    }
}
