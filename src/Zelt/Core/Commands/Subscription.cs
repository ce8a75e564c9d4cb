namespace ZeltFramework.Core;

/// <summary>
/// A system that reacts to a command. Its owner is stored beside it, since asking the system for it would take as long as delivering the
/// command.
/// </summary>
internal readonly record struct Subscription<T>(T? Listener, Entity Owner) where T : class, IHaveOwner;
