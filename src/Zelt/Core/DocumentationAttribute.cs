namespace ZeltFramework.Core;

/// <summary>
/// Says what a type is for, and under which topics. The code generator gathers all of these texts in <c>ZeltDocumentation</c>.
/// </summary>
[AttributeUsage(
    AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Method,
    AllowMultiple = true, Inherited = false)]
public sealed class DocumentationAttribute : Attribute
{
    public readonly List<string> SegmentType = new(4);
    public readonly string? Comment;

    public DocumentationAttribute(string segmentType, string comment)
    {
        SegmentType.Add(segmentType);
        Comment = comment;
    }

    /// <param name="tag">The first topic.</param>
    /// <param name="tagsAndComment">Further topics; the last text is the comment.</param>
    public DocumentationAttribute(string tag, params string[] tagsAndComment)
    {
        SegmentType.Add(tag);
        if (tagsAndComment.Length == 0)
            return;

        SegmentType.AddRange(tagsAndComment[..^1]);
        Comment = tagsAndComment[^1];
    }
}

/// <summary>Describes one step of a process that runs through several types, for people: no code reads it.</summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class ScenarioAttribute(string scenarioName, float scenarioStep, string comment) : Attribute
{
    public readonly string ScenarioName = scenarioName;
    public readonly float ScenarioStep = scenarioStep;
    public readonly string Comment = comment;
}
