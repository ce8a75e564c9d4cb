namespace ZeltFramework.Core;

/// <summary>
/// Sets the members of a system that are marked <see cref="RequiredAttribute"/> or <see cref="SingleAttribute"/>,
/// then subscribes the system to its commands and requests. One such class is generated for each system type.
/// </summary>
public interface ISystemSetter
{
    /// <summary>If the owner lacks a required component, it gets a new one.</summary>
    void BindSystem(ISystem system);

    /// <summary>Ends the subscriptions and clears the members. Components that were added to the owner stay.</summary>
    void UnBindSystem(ISystem system);
}
