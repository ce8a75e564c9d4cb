using Components;
using Zelt.Tests.Registry;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;
using ZeltFramework.Serialize;

namespace Zelt.Tests.Views;

/// <summary>Notes when the entity gets its view and when it loses it.</summary>
public sealed class MirrorComponent : BaseComponent, IInitAfterView
{
    [NonSerialized] public readonly List<string> Seen = [];

    public void InitAfterView() => Seen.Add("view");

    public void Reset() => Seen.Add("none");
}

/// <summary>Knows whether it was ever enabled.</summary>
public sealed class GlimpseScript : Script
{
    public bool WasSeen { get; private set; }

    protected override void OnEnable() => WasSeen = true;
}

/// <summary>Counts the started entities with this system when the scene has started.</summary>
public sealed class RollCallSystem : BaseSystem, IStartOnScene
{
    public int Present { get; private set; }

    public override void InitSystem()
    {
    }

    public void StartOnScene() =>
        Present = Owner.World.Entities.Count(entity => entity.IsInited && entity.GetSystem<RollCallSystem>() is not null);
}

public sealed class WingsComponent : BaseComponent
{
    public int Span;
}

public struct Wings : IFastComponent, IResolver<Wings, WingsComponent>
{
    public int Span;

    public static Wings In(WingsComponent data) => new() { Span = data.Span };

    public readonly void Out(ref WingsComponent data) => data.Span = Span;
}

public sealed class WingsProvider : FastComponentMonoProvider<Wings>;

public sealed class FlightAbility : IAbility
{
    [RequiredOnOwner] public WingsComponent? Wings;
    [RequiredOnOwner] public WheelsComponent? Wheels;

    public void Execute(Entity? owner, Entity? target, bool enable)
    {
    }
}

/// <summary>Counts how often the entity got a view.</summary>
public sealed class GuestSystem : BaseViewSystem
{
    public int Views { get; private set; }

    public override void InitSystem()
    {
    }

    protected override void InitAfterViewLocal() => Views++;

    protected override void ResetLocal()
    {
    }
}

/// <summary>Adds the other system when the view is there.</summary>
public sealed class HostSystem : BaseSystem, IInitAfterView
{
    public GuestSystem Guest = null!;

    public override void InitSystem()
    {
    }

    public void InitAfterView() => Owner.AddZeltSystem(Guest);

    public void Reset()
    {
    }
}

public sealed class StepSystem : BaseSystem, IUpdateOnAnimatorMove
{
    public int Steps { get; private set; }

    public override void InitSystem()
    {
    }

    public void UpdateOnAnimatorMove() => Steps++;
}
