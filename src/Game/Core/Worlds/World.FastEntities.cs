/*
 * Fills the slots of the fast entities and queues their indexes as free; the queue stays empty
 * until InitFastWorld or CreateNewEntity has run.
 */
namespace ZeltFramework.Core;

/// <summary>The world's second, lighter kind of entities.</summary>
public partial class World
{
    // Slot 0 is never handed out.
    private readonly Queue<ushort> freeEntities = new(StartEntitiesCount);

    public FastEntity[] FastEntities { get; private set; } = new FastEntity[StartEntitiesCount];

    public void InitFastWorld()
    {
        for (var i = 1; i < FastEntities.Length; i++)
            CreateNewEntity(i);
    }

    public void CreateNewEntity(int i)
    {
        // By reference: FastEntity is a struct, and writes to a copy would never reach the array.
        ref var entity = ref FastEntities[i];
        entity.World = this;
        entity.Index = (ushort)i;
        entity.ComponentIndeces = new IntHashSet(8);
        freeEntities.Enqueue(entity.Index);
    }

    public void FastWorldDispose() => freeEntities.Clear();
}
