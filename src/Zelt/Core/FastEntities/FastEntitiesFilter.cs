using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core;

/// <summary>
/// The fast entities that have all of some component types and none of others. Create it once with
/// <see cref="World.GetFastFilter"/> and keep it: it is updated at the end of every frame.
/// </summary>
public sealed class FastEntitiesFilter(World world)
{
    private readonly IntHashSet check = new(512);

    // The indexes in check as a list without gaps, for fast loops.
    private readonly ZeltList<ushort> entities = new(512);

    private readonly List<int> include = new(4);
    private readonly List<int> exclude = new(4);

    /// <summary>Whether the next update has to check all entities, not only changed ones.</summary>
    public bool IsNeedFullUpdate { get; private set; } = true;

    public int Count => entities.Count;

    /// <summary>The indexes of the entities. Only the first <see cref="Count"/> elements are valid.</summary>
    public ushort[] Entities => entities.Data;

    public World GetWorld() => world;

    public FastEntitiesFilter With<T>() where T : struct, IFastComponent => Narrow<T>(include);

    public FastEntitiesFilter WithOut<T>() where T : struct, IFastComponent => Narrow<T>(exclude);

    /// <summary>Checks the entities with these indexes again; all others stay as they are.</summary>
    public void UpdateFilter(ushort[] updatedEntities, int lenght)
    {
        foreach (var index in updatedEntities.AsSpan(0, lenght))
            Test(index);

        ListEntities();
    }

    /// <summary>Adds the entity until the end of the frame; after that it only stays if it matches.</summary>
    public void AddEntityToFilter(in FastEntity entity)
    {
        if (!entities.Contains(entity.Index))
            entities.Add(entity.Index);
        world.FastEntitiesIsDirty = true;
    }

    /// <summary>Leaves the entity out from the end of the frame until it changes.</summary>
    public void RemoveEntityFromFilter(in FastEntity entity)
    {
        check.Remove(entity.Index);
        world.FastEntitiesIsDirty = true;
    }

    public Enumerator GetEnumerator() => new(entities, world.FastEntities);

    internal void UpdateFully()
    {
        for (var index = 1; index < world.FastEntities.Length; index++)
            Test((ushort)index);

        ListEntities();
        IsNeedFullUpdate = false;
    }

    private FastEntitiesFilter Narrow<T>(List<int> types) where T : struct, IFastComponent
    {
        types.AddUniqueElement(FastComponentProvider<T>.TypeIndex);
        IsNeedFullUpdate = true;
        world.FastEntitiesIsDirty = true;
        return this;
    }

    private void Test(ushort index)
    {
        if (Matches(world.FastEntities[index]))
            check.Add(index);
        else
            check.Remove(index);
    }

    private bool Matches(in FastEntity entity)
    {
        if (!entity.IsReady)
            return false;

        foreach (var typeIndex in include)
        {
            if (!entity.ComponentIndeces.Has(typeIndex))
                return false;
        }

        foreach (var typeIndex in exclude)
        {
            if (entity.ComponentIndeces.Has(typeIndex))
                return false;
        }

        return true;
    }

    private void ListEntities()
    {
        entities.ClearFast();
        foreach (var index in check)
            entities.Add((ushort)index);
    }

    public struct Enumerator(ZeltList<ushort> indexes, FastEntity[] fastEntities)
    {
        private readonly ushort[] entities = indexes.Data;
        private readonly int count = indexes.Count;
        private int currentStep = -1;

        /// <summary>May be an entity that was destroyed in this frame.</summary>
        public readonly ref FastEntity Current => ref fastEntities[entities[currentStep]];

        public bool MoveNext() => ++currentStep < count;
    }
}
