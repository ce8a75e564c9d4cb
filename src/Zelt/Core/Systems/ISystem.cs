namespace ZeltFramework.Core;

/// <summary>Behaviour of one entity.</summary>
public interface ISystem : IDisposable, IHaveOwner, IBeforeEntityDispose
{
    Guid SystemGuid { get; }

    /// <summary>Called once all systems of the entity are bound to their commands and components.</summary>
    void InitSystem();

    /// <summary>The hash of the type's name.</summary>
    int GetTypeHashCode { get; }

    bool IsDisposed { get; set; }
}
