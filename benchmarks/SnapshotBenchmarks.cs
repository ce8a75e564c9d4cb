using BenchmarkDotNet.Attributes;
using Components;
using MessagePack;
using ZeltFramework.Core;

namespace Benchmarks;

/// <summary>An entity with thirty components that are saved, five of them with data.</summary>
public class Snapshot
{
    private static readonly int[] thirty = Array.ConvertAll<Type, int>(
    [
        typeof(ActorContainerID), typeof(TransformComponent), typeof(RadiusComponent), typeof(AppVersionComponent), typeof(SavePositionComponent),
        typeof(HealthComponent), typeof(DamageComponent), typeof(MoveSpeedComponent), typeof(AttackRangeComponent), typeof(AttackSpeedComponent),
        typeof(CooldownComponent), typeof(LevelComponent), typeof(RotationSpeedComponent), typeof(GoldCostComponent), typeof(EnergyCostComponent),
        typeof(CountersHolderComponent), typeof(RoadLineComponent), typeof(MoveDirectionComponent), typeof(CurrentAttackTargetComponent),
        typeof(PhysicLayerMaskComponent), typeof(SortingOrderComponent), typeof(NameComponent), typeof(IconComponent), typeof(EnemyTagComponent),
        typeof(ShowHpBarTagComponent), typeof(PoolableTagComponent), typeof(StoppedTagComponent), typeof(AbilitiesHolderComponent),
        typeof(StateContextComponent), typeof(AIStrategyComponent),
    ], IndexGenerator.GetIndexForType);

    private EntityManager manager = null!;
    private Entity entity = null!;
    private EntityResolver snapshot;
    private byte[] bytes = null!;

    [GlobalSetup]
    public void Setup()
    {
        manager = new EntityManager();
        entity = Entity.Get("any");
        foreach (var hash in thirty)
            entity.AddComponent(TypesMap.GetComponentFromFactory(hash)!);
        entity.GetComponent<ActorContainerID>().ID = "SatyrContainer";
        snapshot = Take();
        bytes = ToBytes();
        if (snapshot.Components!.Count != 30)
            throw new InvalidOperationException($"only {snapshot.Components.Count} components are saved");
    }

    [GlobalCleanup]
    public void Cleanup() => manager.Dispose();

    /// <summary>Makes thirty components and nothing else.</summary>
    [Benchmark(Baseline = true)]
    public IComponent? ThirtyObjectsAlone()
    {
        IComponent? last = null;
        foreach (var hash in thirty)
            last = TypesMap.GetComponentFromFactory(hash);
        return last;
    }

    [Benchmark]
    public EntityResolver Take() => EntityResolver.GetEntityResolver(entity);

    [Benchmark]
    public byte[] ToBytes() => MessagePackSerializer.Serialize(snapshot);

    [Benchmark]
    public EntityResolver FromBytes() => MessagePackSerializer.Deserialize<EntityResolver>(bytes);

    [Benchmark]
    public UnPackEntityResolver Unpack() => new(snapshot);
}
