using ZeltFramework.Core;

namespace Strategies;

[Documentation("Strategy", "Zelt", "UniversalNodes",
    "Describes entities by the components that they have, and by those that they must not have")]
public sealed class FilterNode : GenericNode<FilterNode>
{
    public Filter Include;
    public Filter Exclude;

    public override FilterNode Value(Entity entity) => this;

    public bool Suits(Entity entity) => entity.ContainsMask(Include) && !entity.ContainsAnyFromMask(Exclude);

    /// <summary>The entities of the given entity's world that matched at the end of the last frame.</summary>
    public EntitiesFilter Find(Entity entity) => entity.World.GetFilter(Include, Exclude);

    /// <summary>The entities that match now.</summary>
    public EntitiesFilter FindNow(Entity entity)
    {
        var found = Find(entity);
        found.ForceUpdateFilter();
        return found;
    }
}
