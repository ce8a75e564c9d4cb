using BenchmarkDotNet.Attributes;
using ZeltFramework.Core;

namespace Benchmarks;

/// <summary>A command that ten systems of one entity hear.</summary>
public class CommandToTen
{
    private EntityManager manager = null!;
    private Entity entity = null!;
    private IReactCommand<NudgeCommand>[] listeners = null!;

    [GlobalSetup]
    public void Setup()
    {
        manager = new EntityManager();
        entity = Entity.Get("nudged");
        NudgedSystem[] systems =
        [
            new Nudged01System(), new Nudged02System(), new Nudged03System(), new Nudged04System(), new Nudged05System(),
            new Nudged06System(), new Nudged07System(), new Nudged08System(), new Nudged09System(), new Nudged10System(),
        ];
        foreach (var system in systems)
            entity.AddZeltSystem(system);
        entity.Init();
        listeners = [.. systems];
    }

    [GlobalCleanup]
    public void Cleanup() => manager.Dispose();

    /// <summary>The same ten calls, from one array.</summary>
    [Benchmark(Baseline = true)]
    public void CallsAlone()
    {
        foreach (var listener in listeners)
            listener.CommandReact(new NudgeCommand { Strength = 1 });
    }

    [Benchmark]
    public void ToTheEntity() => entity.Command(new NudgeCommand { Strength = 1 });

    [Benchmark]
    public void ToTheWorld() => entity.World.Command(new NudgeCommand { Strength = 1 });
}

public struct NudgeCommand : IGlobalCommand
{
    public int Strength;
}

public abstract class NudgedSystem : BaseSystem, IReactCommand<NudgeCommand>, IReactGlobalCommand<NudgeCommand>
{
    public int Sum;

    public override void InitSystem()
    {
    }

    public void CommandReact(NudgeCommand command) => Sum += command.Strength;

    public void CommandGlobalReact(NudgeCommand command) => Sum += command.Strength;
}

public sealed class Nudged01System : NudgedSystem;
public sealed class Nudged02System : NudgedSystem;
public sealed class Nudged03System : NudgedSystem;
public sealed class Nudged04System : NudgedSystem;
public sealed class Nudged05System : NudgedSystem;
public sealed class Nudged06System : NudgedSystem;
public sealed class Nudged07System : NudgedSystem;
public sealed class Nudged08System : NudgedSystem;
public sealed class Nudged09System : NudgedSystem;
public sealed class Nudged10System : NudgedSystem;
