namespace ZeltFramework.Core;

/// <summary>
/// Connects a system as its declarations ask: subscribes it to its commands and requests, and fills the members marked
/// <see cref="RequiredAttribute"/> or <see cref="SingleAttribute"/>. The generator writes one for each system type.
/// </summary>
public interface ISystemSetter
{
    void BindSystem(ISystem system);

    /// <summary>Undoes the same subscriptions and empties the same members. Components that were added to the owner stay.</summary>
    void UnBindSystem(ISystem system);
}
