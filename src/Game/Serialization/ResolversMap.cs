namespace ZeltFramework.Core;

/// <summary>Turns components and systems into records and back.</summary>
public sealed class ResolversMap;
