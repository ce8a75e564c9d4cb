namespace ZeltFramework.Core;

public sealed class ZeltFactory : IZeltFactory
{
    private readonly Func<int, IComponent?> getComponentFromFactoryByHash;
    private readonly Func<int, ISystem?> getSystemFromFactoryByHash;

    public ZeltFactory()
    {
        var game = GeneratedTypes.All[0];
        getComponentFromFactoryByHash = game.CreateComponent;
        getSystemFromFactoryByHash = game.CreateSystem;

        foreach (var added in GeneratedTypes.All.Skip(1))
        {
            var (component, system) = (getComponentFromFactoryByHash, getSystemFromFactoryByHash);
            getComponentFromFactoryByHash = hash => component(hash) ?? added.CreateComponent(hash);
            getSystemFromFactoryByHash = hash => system(hash) ?? added.CreateSystem(hash);
        }
    }

    public IComponent? GetComponentFromFactory(int hashCodeType) => getComponentFromFactoryByHash(hashCodeType);

    T IZeltFactory.GetComponentFromFactory<T>() => (T)GetComponentFromFactory(TypesMap.GetHashOfComponentByType<T>())!;

    public ISystem? GetSystemFromFactory(int hashCodeType) => getSystemFromFactoryByHash(hashCodeType);
}
