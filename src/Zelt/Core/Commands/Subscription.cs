namespace ZeltFramework.Core;

/// <summary>A system that hears a command. Its owner stands beside it: to ask each system for it takes as long as the delivery.</summary>
internal readonly record struct Subscription<T>(T? Listener, Entity Owner) where T : class, IHaveOwner;
