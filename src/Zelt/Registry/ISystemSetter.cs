namespace ZeltFramework.Core;

/// <summary>
/// Connects a system as its declarations ask: fills the members marked <see cref="RequiredAttribute"/> or
/// <see cref="SingleAttribute"/>, then subscribes it to its commands and requests. The generator writes one for each system type.
/// </summary>
public interface ISystemSetter
{
    void BindSystem(ISystem system);

    /// <summary>Undoes the same subscriptions and empties the same members. Components that were added to the owner stay.</summary>
    void UnBindSystem(ISystem system);
}
