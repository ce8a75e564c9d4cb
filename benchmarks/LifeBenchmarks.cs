using BenchmarkDotNet.Attributes;
using ZeltFramework.Core;

namespace Benchmarks;

/// <summary>Lives of entities without systems: made, started and ended within a frame, a hundred in each.</summary>
public class Life
{
    private const int Count = 100;

    private static readonly int[] thirty = Array.ConvertAll(LargeEntity.Components, IndexGenerator.GetIndexForType);

    private EntityManager manager = null!;
    private World world = null!;

    [GlobalSetup]
    public void Setup()
    {
        manager = new EntityManager();
        world = EntityManager.Default;
    }

    [GlobalCleanup]
    public void Cleanup() => manager.Dispose();

    /// <summary>Makes thirty components and nothing else.</summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = Count)]
    public IComponent? ThirtyObjectsAlone()
    {
        IComponent? last = null;
        for (var i = 0; i < Count; i++)
        {
            foreach (var hash in thirty)
                last = TypesMap.GetComponentFromFactory(hash);
        }

        return last;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public void WithThree()
    {
        for (var i = 0; i < Count; i++)
        {
            var entity = Entity.Get("three");
            entity.AddComponent<Part01Component>();
            entity.AddComponent<Part02Component>();
            entity.AddComponent<Part03Component>();
            entity.Init().Dispose();
        }

        world.GlobalUpdateSystem.FinishUpdate!();
    }

    /// <summary>As a template does it, which knows its components by their hash.</summary>
    [Benchmark(OperationsPerInvoke = Count)]
    public void WithThirty()
    {
        for (var i = 0; i < Count; i++)
        {
            var entity = Entity.Get("thirty");
            foreach (var hash in thirty)
                entity.AddComponent(TypesMap.GetComponentFromFactory(hash)!);
            entity.Init().Dispose();
        }

        world.GlobalUpdateSystem.FinishUpdate!();
    }
}

/// <summary>A component leaves each of 1,000 entities and comes back, while three queries ask for it.</summary>
public class Change
{
    private const int Count = 1000;

    private EntityManager manager = null!;
    private World world = null!;
    private Entity[] entities = null!;
    private Part01Component[] components = null!;

    [GlobalSetup]
    public void Setup()
    {
        manager = new EntityManager();
        world = EntityManager.Default;
        entities = new Entity[Count];
        components = new Part01Component[Count];
        for (var i = 0; i < Count; i++)
        {
            entities[i] = Entity.Get("changing");
            components[i] = entities[i].AddComponent<Part01Component>();
            entities[i].AddComponent<Part02Component>();
            entities[i].AddComponent<Part03Component>();
            entities[i].Init();
        }

        world.GetFilter<Part01Component>();
        world.GetFilter<Part01Component, Part02Component>();
        world.GetFilter<Part01Component, Part02Component, Part03Component>();
    }

    [GlobalCleanup]
    public void Cleanup() => manager.Dispose();

    /// <summary>The same components leave an array and come back.</summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = Count)]
    public void InAnArray()
    {
        for (var i = 0; i < Count; i++)
        {
            var component = components[i];
            components[i] = null!;
            component.IsAlive = true;
            components[i] = component;
        }
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public void RemoveAndAdd()
    {
        for (var i = 0; i < Count; i++)
        {
            entities[i].RemoveComponent<Part01Component>();
            entities[i].AddComponent(components[i]);
        }

        world.GlobalUpdateSystem.FinishUpdate!();
    }
}
