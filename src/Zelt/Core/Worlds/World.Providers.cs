namespace ZeltFramework.Core;

/// <summary>The world's component stores, by the type index of the component.</summary>
public partial class World
{
    public readonly Dictionary<int, ComponentProvider> componentProvidersByTypeIndex = new(512);

    public IEnumerable<ComponentProvider> ComponentProviders => componentProvidersByTypeIndex.Values;

    public void RegisterComponentProvider(ComponentProvider provider) =>
        componentProvidersByTypeIndex.Add(provider.TypeIndexProvider, provider);

    public ComponentProvider GetComponentProvider(int index) => componentProvidersByTypeIndex[index];

    internal ComponentProvider[] GetComponentProviders(Filter types)
    {
        var indexes = new ZeltList<int>(Filter.Places);
        types.AddToHashSet(indexes);
        return Array.ConvertAll(indexes.ToArray(), GetComponentProvider);
    }

    private void RegisterComponentProviders()
    {
        foreach (var types in GeneratedTypes.All)
        {
            foreach (var row in types.Components)
                row.Registrator?.RegisterWorld(this);
        }
    }
}
