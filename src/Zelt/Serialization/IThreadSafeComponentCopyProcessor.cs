namespace ZeltFramework.Core;

/// <summary>Copies one component after another. The world's <see cref="Systems.PoolingSystem"/> calls and keeps it.</summary>
public interface IThreadSafeComponentCopyProcessor
{
    void Update();

    /// <summary>The hash of the component type's name.</summary>
    int TypeCode { get; }

    bool IsComplete { get; }

    Guid InstanceGuid { get; }
}
