using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>The objects of actors are returned to their pools after the entities are destroyed.</remarks>
[Documentation("GameLogic", "this system provides functionality for destroying entities in the end of frame")]
[Documentation("GameLogic",
    "Эта система живет в самом мире, отвечает за то что после всех апдейтов вызовется эта система, и почистит ентити которые мы просим удалить")]
public sealed class DestroyEntityWorldSystem : BaseSystem,
    IReactGlobalCommand<DestroyEntityWorldCommand>, IReactGlobalCommand<DeleteActorCommand>
{
    [Single] private PoolingSystem poolingSystem = null!;

    private readonly Queue<AliveEntity> entitiesForDelete = new(8);
    private readonly Queue<Actor> actorsForDelete = new();

    public override void InitSystem()
    {
        var loop = Owner.World.GlobalUpdateSystem;
        loop.PreFinishUpdate += React;
        loop.FinishUpdate += ReactEnginePart;
    }

    public void CommandGlobalReact(DestroyEntityWorldCommand command) => entitiesForDelete.Enqueue(new AliveEntity(command.Entity));

    public void CommandGlobalReact(DeleteActorCommand command) => actorsForDelete.Enqueue(command.Actor);

    public override void Dispose()
    {
        base.Dispose();
        var loop = Owner.World.GlobalUpdateSystem;
        loop.PreFinishUpdate -= React;
        loop.FinishUpdate -= ReactEnginePart;
    }

    // Destroying an entity may queue others, which are destroyed in the same loop.
    private void React()
    {
        while (entitiesForDelete.TryDequeue(out var queued))
        {
            if (queued.IsAlive)
                queued.Entity.ZeltDestroy();
        }
    }

    private void ReactEnginePart()
    {
        while (actorsForDelete.TryDequeue(out var actor))
            poolingSystem.Release(actor);
    }
}
