using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// A heap is read by the few who act: they are in full light, with one light line round them. All others are one calm mass behind them, in
/// which some faces can be found; whoever has no room for his face is little more than a shape. After a victory all are in full light again.
/// </remarks>
[Documentation("Enemy", "Visual", "Draws whoever strikes the tower or climbs in front of all others, who are one dark mass, and small ones before the big one at whose feet they stand. Whoever waits does so calmly")]
public sealed class CrowdShadeSystem : ViewPartSystem<HitGlow>, IUpdatable,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    /// <summary>Whoever acts gets this much on top of his sorting order. That is more than any walker has who waits.</summary>
    private const int StepToTheFront = 40;

    /// <summary>
    /// The same for small ones at a big one's feet, also when he strikes: behind him they would be nothing but boots. Those who climb stay
    /// behind him, for they are as high as his face.
    /// </summary>
    internal const int StepBeforeBigOnes = 70;

    /// <summary>The same for a tall one at the feet of somebody even taller: before that one, and behind all small ones, also when he strikes.</summary>
    private const int StepOfTallBeforeBigOnes = 30;

    /// <summary>The same for those who have climbed down after a defeat, to dance.</summary>
    private const int StepToDance = 150;

    /// <summary>Whoever is behind a fortress gets this, which is less than the fortress has whatever else he gets.</summary>
    private const int StepBehindFortress = -200;

    /// <summary>Whoever stands on others is drawn before them, for his legs are round the head below. From this height on it no longer matters.</summary>
    private const int Highest = 4;

    /// <summary>Here all stand who show no face. The dead lie before them.</summary>
    private const int BehindHeap = 6;

    /// <summary>Between the mass and those who act, and behind all when the battle is decided.</summary>
    private const int RimOfActors = 35, RimOfAll = 8;

    /// <summary>So many others have to be in somebody's way until he is a part of the mass.</summary>
    private const int CrowdedInHeap = 2, CrowdedOnRoad = 3;

    /// <summary>Parts of the way per second from the light into the mass or back.</summary>
    private const float Quickness = 5;

    /// <summary>The mass is light enough that nobody looks burnt. Its lines are those of one shape.</summary>
    private static readonly Colour Mass = new(0xA0, 0xA4, 0xD8), RimOfMass = new(0x4A, 0x4A, 0x78);

    /// <summary>The same before the darkened road of a lost battle.</summary>
    private static readonly Colour MassAtDusk = new(0x78, 0x74, 0xA0), RimAtDusk = new(0x38, 0x30, 0x50);

    /// <summary>How plain those in the mass are who show a face, and all others.</summary>
    private const float PlainFace = 0.19f, PlainShape = 0.45f;

    /// <summary>How much of a hit's flash is left in the mass: dozens are hit at once.</summary>
    private const float FlashOfMass = 0.25f;

    /// <summary>How fast somebody treads on the spot who waits behind others.</summary>
    private const float Calm = 0.45f;

    [Required] public SortingOrderComponent SortingOrderComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;

    private SkeletonRenderer? figure;
    private WalkerStance? stance;

    /// <summary>What is on top of his sorting order now.</summary>
    private int steps;

    /// <summary>The same for a fortress that hides him.</summary>
    private int stepBehind;

    /// <summary>The speed of his animations while he waits for nobody; null while he doesn't wait.</summary>
    private float? ownSpeed;

    /// <summary>The same for those before him who leave no room for his face.</summary>
    private int stepBehindHeap;

    /// <summary>0 in full light, 1 in the mass, 2 for a mere shape in it.</summary>
    private float depth;

    /// <summary>1 when the road is dark, since the battle is lost.</summary>
    private float dusk;

    private Habit acts, isCrowded, isFaceless;

    public override void InitSystem()
    {
        base.InitSystem();
        figure = part?.Host.Get<SkeletonRenderer>();
        stance = Actor?.SceneObject.Get<WalkerStance>();
        (steps, stepBehind, stepBehindHeap, depth, dusk) = (0, 0, 0, 0, 0);
        acts = isCrowded = isFaceless = default;
        if (figure is not null)
            Show();
    }

    public void UpdateLocal()
    {
        if (figure is null || Owner.ContainsMask<IsDeadTagComponent>())
            return;

        var isDecided = BattleOutcomeComponent.IsDecided;
        var isWon = BattleOutcomeComponent.Outcome == BattleOutcome.Won;
        var dances = stance is { Dances: true };
        var heap = EnemyPlaces.Now.Heap;
        acts.Follow(heap.IsActor(Owner));
        isCrowded.Follow(IsCrowded(heap));
        isFaceless.Follow(!heap.HasFace(Owner));
        var height = Height();
        if (!isWon)
            Step(dances ? StepToDance : StepOf(height));

        GoBehindFortress(stance is { IsBehindFortress: true });
        Tread(isCalm: !isDecided && !Owner.ContainsMask<StopedByBarrierTagComponent>() && Owner.ContainsMask<StoppedByEnemyTagComponent>()
            && !Owner.ContainsMask<JumpingInProgressTagComponent>() && !Owner.ContainsMask<FallingInProgressTagComponent>());

        // Who shoots from afar is lit while he does it, and nobody dark stands before a big one who is lit.
        var isBeforeBigOne = stance is { IsBeforeBigOne: true } && height == 0 && !isFaceless.Holds;
        var isInMass = isCrowded.Holds && !acts.Holds && !isBeforeBigOne && !dances && !isWon && !Owner.ContainsMask<VisualInProgressComponent>();
        Approach(!isInMass ? 0 : isFaceless.Holds && stepBehind == 0 ? 2 : 1, GameStateComponent.CurrentState == GameStateIdentifierMap.LoseState ? 1 : 0);
        GoBehindHeap(depth > 1.5f && stepBehind == 0);
        figure.OrderOfRim = stepBehind != 0 || dances ? null : isDecided && !isInMass ? RimOfAll : acts.Holds ? RimOfActors : null;
    }

    /// <summary>Whoever still walks on the road is not, and who stands there needs more others around him: a short queue is no heap.</summary>
    private bool IsCrowded(HeapFaces heap)
    {
        if (!Owner.TryGetBodyBounds(out var body) || !Owner.TryGetComponent(out ContactInfoComponent? contacts))
            return false;

        var isInHeap = contacts.Under.IsAliveAndNotDead() || contacts.Above.IsAliveAndNotDead();
        return (isInHeap || Owner.ContainsMask<StoppedByEnemyTagComponent>() || Owner.ContainsMask<StopedByBarrierTagComponent>())
            && heap.Neighbours(Owner, WalkerStance.Seen(body, Actor!.SceneObject)) >= (isInHeap ? CrowdedInHeap : CrowdedOnRoad);
    }

    /// <summary>Everybody sees who falls. If heat has killed him, he turns dark only after this.</summary>
    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command)
    {
        Tread(isCalm: false);
        depth = 0;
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

    /// <summary>Who climbs past a big one's face without a part to play does so behind him.</summary>
    private int StepOf(int height) => height + (acts.Holds ? StepToTheFront + StepAtBigFeet() : height == 0 ? StepAtBigFeet() : 0);

    private int StepAtBigFeet() => stance switch
    {
        { IsBeforeBigOne: true } => StepBeforeBigOnes,
        { IsAtBigFeet: true } => StepOfTallBeforeBigOnes,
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

    private void Approach(float wantedDepth, float wantedDusk)
    {
        if (depth == wantedDepth && dusk == wantedDusk)
            return;

        var step = Quickness * GameEngine.Current.Clock.Delta;
        depth = Math.Clamp(wantedDepth, depth - step, depth + step);
        dusk = Math.Clamp(wantedDusk, dusk - step, dusk + step);
        Show();
    }

    private void Show()
    {
        var shade = Math.Min(depth, 1);
        part!.Stand(Colour.Between(Colour.White, Colour.Between(Mass, MassAtDusk, dusk), shade));
        (figure!.Rim, figure.RimGlows) = (Colour.Between(Colour.White, Colour.Between(RimOfMass, RimAtDusk, dusk), shade), shade > 0);
        figure.Plainness = float.Lerp(PlainFace * shade, PlainShape, Math.Max(depth - 1, 0));
        if (part.Host.Get<DamagedFXForSkeltaMonoComponent>() is { } flash)
            flash.Share = float.Lerp(1, FlashOfMass, shade);
    }

    /// <summary>Something that is true of somebody, or not. It changes when the opposite has lasted: in a crowd that sways, he would flicker.</summary>
    private struct Habit
    {
        private const float Seconds = 0.25f;

        private float doubt;

        public bool Holds { get; private set; }

        public void Follow(bool now)
        {
            doubt = now == Holds ? 0 : doubt + GameEngine.Current.Clock.Delta;
            if (doubt > Seconds)
                (Holds, doubt) = (now, 0);
        }
    }
}
