namespace ZeltFramework.Core;

public interface IRegisterService
{
    void RegisterSystem<T>(T system) where T : ISystem;

    void UnRegisterSystem<T>(T system) where T : ISystem;
}
