namespace ZeltFramework.Core;

/// <summary>Creates components and systems by the hash of their type's name; null when there is no such type.</summary>
public interface IZeltFactory
{
    IComponent? GetComponentFromFactory(int hashCodeType);

    /// <summary>Throws when T is not in the registry's list.</summary>
    T GetComponentFromFactory<T>() where T : class, IComponent;

    ISystem? GetSystemFromFactory(int hashCodeType);
}
