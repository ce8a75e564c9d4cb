namespace ZeltFramework.Core;

/// <summary>The texts of the <see cref="DocumentationAttribute"/>s of all types, for tools. The game itself does not use them.</summary>
/// <remarks>The order is that of Registry/documentation.txt. Types that it doesn't name come last, by their names.</remarks>
public sealed partial class ZeltDocumentation
{
    public List<DocumentationRepresentation> Documentations = [];
}

public enum DocumentationType
{
    Common,
    Component,
    System,
}

/// <summary>One documented type.</summary>
/// <remarks>Two entries are equal only if they share the same arrays; the path does not matter.</remarks>
public struct DocumentationRepresentation : IEquatable<DocumentationRepresentation>
{
    public string[]? SegmentTypes;
    public string[]? Comments;
    public string? DataType;
    public DocumentationType DocumentationType;
    public string? FilePath;

    public readonly bool Equals(DocumentationRepresentation other) =>
        SegmentTypes == other.SegmentTypes
        && Comments == other.Comments
        && DataType == other.DataType
        && DocumentationType == other.DocumentationType;

    public override readonly bool Equals(object? obj) => obj is DocumentationRepresentation other && Equals(other);

    public override readonly int GetHashCode()
    {
        var hash = 1939168364;
        foreach (var part in (ReadOnlySpan<int>)[HashOf(SegmentTypes), HashOf(Comments), HashOf(DataType), (int)DocumentationType])
            hash = unchecked((hash * -1521134295) + part);

        return hash;
    }

    private static int HashOf(object? value) => value?.GetHashCode() ?? 0;
}
