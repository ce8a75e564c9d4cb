namespace ZeltFramework.Core;

/// <summary>
/// A system that reacts to a command. Its owner is stored beside it, since asking the system for it would take as long as delivering the
/// command.
/// </summary>
/// <remarks>
/// Neither this nor the lists of subscriptions name the command's type. Otherwise the runtime has to make a dozen types for each command
/// that somebody hears for the first time, and hundreds of them at once when the first battle begins.
/// </remarks>
internal readonly record struct Subscription(IHaveOwner? Listener, Entity Owner);
