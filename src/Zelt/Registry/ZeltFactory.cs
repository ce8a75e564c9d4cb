namespace ZeltFramework.Core;

public sealed class ZeltFactory : IZeltFactory
{
    private readonly GeneratedTypes[] all = [.. GeneratedTypes.All];

    public IComponent? GetComponentFromFactory(int hashCodeType)
    {
        foreach (var types in all)
        {
            if (types.CreateComponent(hashCodeType) is not { } made)
                continue;

            made.TypeIndex = hashCodeType;
            return made;
        }

        return null;
    }

    T IZeltFactory.GetComponentFromFactory<T>() => (T)GetComponentFromFactory(TypesMap.GetHashOfComponentByType<T>())!;

    public ISystem? GetSystemFromFactory(int hashCodeType)
    {
        foreach (var types in all)
        {
            if (types.CreateSystem(hashCodeType) is { } made)
                return made;
        }

        return null;
    }
}
