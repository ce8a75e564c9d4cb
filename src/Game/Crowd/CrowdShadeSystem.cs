using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// A heap is read by its faces. So one light line runs round all whose faces are free, and none between them; whoever would only look out
/// between others stands behind all of them, in the dark. After a victory all are in full light again.
/// </remarks>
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

    /// <summary>The same for a tall one at the feet of somebody even taller: before that one, and behind all small ones, also when he strikes.</summary>
    private const int StepOfTallBeforeBigOnes = 30;

    /// <summary>The same for those who have climbed down after a defeat, to dance.</summary>
    private const int StepToDance = 150;

    /// <summary>Whoever is behind a fortress gets this, which is less than the fortress has whatever else he gets.</summary>
    private const int StepBehindFortress = -200;

    /// <summary>Whoever stands on others is drawn before them, for his legs are round the head below. From this height on it no longer matters.</summary>
    private const int Highest = 4;

    /// <summary>The sorting orders of the row at the back and of the one in front.</summary>
    private const int LastRow = 10, FirstRow = 30;

    /// <summary>Here all who are hidden stand. Before them lie the dead, then the light line round all others.</summary>
    private const int BehindHeap = 6, RimOfHeap = 8;

    /// <summary>
    /// How much of the shade falls on the last row, where nobody hides it. The first one is in full light: without it, a crowd that only waits
    /// would be one dark mass.
    /// </summary>
    private const float ShadeOfLastRow = 0.6f;

    /// <summary>Up to so many walkers nobody is darkened, and from so many on everybody who waits.</summary>
    private const int Few = 7, Many = 13;

    // Parts of the way per second.
    private const float IntoLight = 8, IntoShade = 2;

    /// <summary>Light enough that nobody looks burnt, or like another kind.</summary>
    private static readonly Colour Shade = new(0xBE, 0xBA, 0xE2);

    /// <summary>Whoever is hidden is as dark as this, and his rim no lighter than ink. He still has colours: the dead have none.</summary>
    private static readonly Colour Hidden = new(0x84, 0x7A, 0xAC), RimOfHidden = new(0x48, 0x3A, 0x5C);

    /// <summary>The part of a face that others cover when it gets hidden, and when it comes back: in a crowd that sways, it would flicker.</summary>
    private const float Lost = 0.45f, Found = 0.3f;

    /// <summary>How fast somebody treads on the spot who waits behind others.</summary>
    private const float Calm = 0.45f;

    [Required] public SortingOrderComponent SortingOrderComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    private EntitiesFilter enemies = null!;
    private SkeletonRenderer? figure;
    private WalkerStance? stance;

    /// <summary>What is on top of his sorting order now.</summary>
    private int steps;

    /// <summary>The same for a fortress that hides him.</summary>
    private int stepBehind;

    /// <summary>The speed of his animations while he waits for nobody; null while he doesn't wait.</summary>
    private float? ownSpeed;

    /// <summary>0 in full light, 1 in the deepest shade.</summary>
    private float depth;

    private bool isHidden;

    /// <summary>What he gets for that.</summary>
    private int stepBehindHeap;

    /// <summary>From 0 for who is seen to 1 for who is hidden.</summary>
    private float cover;

    public override void InitSystem()
    {
        base.InitSystem();
        enemies = EntityManager.GetFilter(Filter.Get<EnemyTagComponent, ContactInfoComponent>(), Filter.Get<IsDeadTagComponent>());
        figure = part?.Host.Get<SkeletonRenderer>();
        stance = Actor?.SceneObject.Get<WalkerStance>();
        (steps, stepBehind, stepBehindHeap, isHidden, depth, cover) = (0, 0, 0, false, 0, 0);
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
            var wanted = (strikes ? StepToTheFront : 0) + StepAtBigFeet() + Height();
            Step(wanted);
        }
        else if (stance is { Dances: true })
        {
            Step(StepToDance);
        }

        var dances = stance is { Dances: true };
        GoBehindFortress(stance is { IsBehindFortress: true });
        Tread(isCalm: !isDecided && !strikes && Owner.ContainsMask<StoppedByEnemyTagComponent>()
            && !Owner.ContainsMask<JumpingInProgressTagComponent>() && !Owner.ContainsMask<FallingInProgressTagComponent>());

        var isWon = BattleOutcomeComponent.Outcome == BattleOutcome.Won;
        isHidden = !isWon && !dances && stepBehind == 0 && Cover() > (isHidden ? Found : Lost);
        // Who shoots from afar is lit while he does it.
        var isLit = isWon || strikes || stance is { IsAtBigFeet: true } || Owner.ContainsMask<VisualInProgressComponent>();
        Approach(isLit ? 0 : Crowd() * ShadeOfLastRow * DepthOfRow(SortingOrderComponent.SortingOrder), isHidden ? 1 : 0);
        GoBehindHeap(cover > 0.5f);
        figure.OrderOfRim = stepBehind == 0 && stepBehindHeap == 0 && !dances ? RimOfHeap : null;
    }

    /// <summary>Everybody sees who falls. If heat has killed him, he turns dark only after this.</summary>
    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command)
    {
        Tread(isCalm: false);
        depth = cover = 0;
        if (figure is null)
            return;

        figure.OrderOfRim = null;
        Show();
    }

    public override void Reset()
    {
        Tread(isCalm: false);
        (figure, stance) = (null, null);
        base.Reset();
    }

    private int StepAtBigFeet() => stance switch
    {
        { IsAtBigFeet: true, IsTall: true } => StepOfTallBeforeBigOnes,
        { IsAtBigFeet: true } => StepBeforeBigOnes,
        _ => 0,
    };

    private void Step(int wanted)
    {
        figure!.SortingOrder += wanted - steps;
        steps = wanted;
    }

    private void GoBehindFortress(bool isBehind)
    {
        var wanted = isBehind ? StepBehindFortress : 0;
        figure!.SortingOrder += wanted - stepBehind;
        stepBehind = wanted;
    }

    private void GoBehindHeap(bool isBehind)
    {
        var own = figure!.SortingOrder - stepBehindHeap;
        stepBehindHeap = isBehind ? BehindHeap - own : 0;
        figure.SortingOrder = own + stepBehindHeap;
    }

    /// <summary>How many enemies he stands on.</summary>
    private int Height()
    {
        var height = 0;
        for (var one = Owner; height < Highest && one.TryGetComponent(out ContactInfoComponent? contacts) && contacts.Under.IsAliveAndNotDead(); height++)
            one = contacts.Under.Entity!;
        return height;
    }

    private void Tread(bool isCalm)
    {
        if (figure is null || isCalm == ownSpeed.HasValue)
            return;

        (figure.Speed, ownSpeed) = isCalm ? (figure.Speed * Calm, figure.Speed) : (ownSpeed!.Value, default(float?));
    }

    /// <summary>From 0 for a few enemies to 1 for a heap.</summary>
    private float Crowd() => Math.Clamp((enemies.Count - Few) / (float)(Many - Few), 0, 1);

    /// <summary>From 0 in front to 1 at the back.</summary>
    private static float DepthOfRow(int order) => Math.Clamp((FirstRow - order) / (float)(FirstRow - LastRow), 0, 1);

    /// <summary>Those who are hidden themselves hide nobody, since they stand behind him.</summary>
    private float Cover() => Owner.TryGetBodyBounds(out var body)
        ? EnemyPlaces.Now.Covered(WalkerStance.Seen(body, Actor!.SceneObject), figure!.SortingOrder - stepBehindHeap) : 0;

    private void Approach(float wanted, float wantedCover)
    {
        if (depth == wanted && cover == wantedCover)
            return;

        (depth, cover) = (Next(depth, wanted), Next(cover, wantedCover));
        Show();
    }

    private static float Next(float now, float wanted)
    {
        var delta = GameEngine.Current.Clock.Delta;
        return wanted < now ? Math.Max(wanted, now - IntoLight * delta) : Math.Min(wanted, now + IntoShade * delta);
    }

    private void Show()
    {
        part!.Stand(Colour.Between(Colour.Between(Colour.White, Shade, depth), Hidden, cover));
        figure!.Rim = Colour.Between(Colour.White, RimOfHidden, cover);
    }
}
