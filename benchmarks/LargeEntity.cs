using Commands;
using ZeltFramework.Core;

namespace Benchmarks;

/// <summary>An entity as large as an enemy: 30 components and 12 systems, 8 of which are called in every frame.</summary>
public static class LargeEntity
{
    public static readonly Type[] Components = TypesOf<PartComponent>();
    public static readonly Type[] Systems = TypesOf<PartSystem>();

    private static readonly int[] componentHashes = Array.ConvertAll(Components, IndexGenerator.GetIndexForType);
    private static readonly int[] systemHashes = Array.ConvertAll(Systems, IndexGenerator.GetIndexForType);

    public static Entity Spawn(World world)
    {
        var entity = Entity.Get("large");
        foreach (var hash in componentHashes)
            entity.AddComponent(TypesMap.GetComponentFromFactory(hash)!);
        foreach (var hash in systemHashes)
            entity.AddZeltSystem(TypesMap.GetSystemFromFactory(hash)!);

        return entity.Init();
    }

    private static Type[] TypesOf<T>() =>
        [.. typeof(LargeEntity).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)))];
}

public abstract class PartComponent : BaseComponent
{
    public int Value = 1;
}

public sealed class Part01Component : PartComponent;
public sealed class Part02Component : PartComponent;
public sealed class Part03Component : PartComponent;
public sealed class Part04Component : PartComponent;
public sealed class Part05Component : PartComponent;
public sealed class Part06Component : PartComponent;
public sealed class Part07Component : PartComponent;
public sealed class Part08Component : PartComponent;
public sealed class Part09Component : PartComponent;
public sealed class Part10Component : PartComponent;
public sealed class Part11Component : PartComponent;
public sealed class Part12Component : PartComponent;
public sealed class Part13Component : PartComponent;
public sealed class Part14Component : PartComponent;
public sealed class Part15Component : PartComponent;
public sealed class Part16Component : PartComponent;
public sealed class Part17Component : PartComponent;
public sealed class Part18Component : PartComponent;
public sealed class Part19Component : PartComponent;
public sealed class Part20Component : PartComponent;
public sealed class Part21Component : PartComponent;
public sealed class Part22Component : PartComponent;
public sealed class Part23Component : PartComponent;
public sealed class Part24Component : PartComponent;
public sealed class Part25Component : PartComponent;
public sealed class Part26Component : PartComponent;
public sealed class Part27Component : PartComponent;
public sealed class Part28Component : PartComponent;
public sealed class Part29Component : PartComponent;
public sealed class Part30Component : PartComponent;

public abstract class PartSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}

public abstract class UpdatedPartSystem : PartSystem, IUpdatable
{
    public void UpdateLocal()
    {
    }
}

public abstract class DeltaPartSystem : PartSystem, IUpdatableDelta
{
    public void UpdateLocalDelta(float deltaTime)
    {
    }
}

public abstract class LatePartSystem : PartSystem, ILateUpdatable
{
    public void UpdateLateLocal()
    {
    }
}

/// <summary>Reacts to a command of its entity and to a global one, and uses two of the entity's components.</summary>
public abstract class ReactingPartSystem : PartSystem,
    IReactCommand<ResetCountersCommand>, IReactGlobalCommand<ApplicationFocusChangedCommand>
{
    [Required] public Part01Component First = null!;
    [Required] public Part02Component Second = null!;

    public void CommandReact(ResetCountersCommand command)
    {
    }

    public void CommandGlobalReact(ApplicationFocusChangedCommand command)
    {
    }
}

public sealed class Part01System : UpdatedPartSystem;
public sealed class Part02System : UpdatedPartSystem;
public sealed class Part03System : UpdatedPartSystem;
public sealed class Part04System : UpdatedPartSystem;
public sealed class Part05System : DeltaPartSystem;
public sealed class Part06System : DeltaPartSystem;
public sealed class Part07System : LatePartSystem;
public sealed class Part08System : LatePartSystem;
public sealed class Part09System : ReactingPartSystem;
public sealed class Part10System : ReactingPartSystem;
public sealed class Part11System : ReactingPartSystem;
public sealed class Part12System : ReactingPartSystem;
