namespace ZeltFramework.Core;

/// <summary>A component as text, with the hash of its type's name.</summary>
public sealed class JSONContainer
{
    public required int TypeIndex;

    /// <summary>The text of the type's record.</summary>
    public required string JSON;
}
