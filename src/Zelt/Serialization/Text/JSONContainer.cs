namespace ZeltFramework.Core;

/// <summary>A component's data as text, with the hash of its type's name.</summary>
public sealed class JSONContainer
{
    public required int TypeIndex;

    /// <summary>The component's saved data.</summary>
    public required string JSON;
}
