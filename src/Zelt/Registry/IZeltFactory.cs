namespace ZeltFramework.Core;

/// <summary>Makes components and systems that are known by their name hash alone; null for a hash that names none.</summary>
public interface IZeltFactory
{
    IComponent? GetComponentFromFactory(int hashCodeType);
    T GetComponentFromFactory<T>() where T : class, IComponent;
    ISystem? GetSystemFromFactory(int hashCodeType);
}
