using ZeltFramework.Core;

namespace Generators.Reading;

/// <summary>A name in a list. In lists for several kinds, the kind comes before it: "Kind Name".</summary>
public sealed record ListedName(string Kind, string Name)
{
    public const string Ability = "Ability";
    public const string Template = "EntityContainer";
    public const string Graph = "BaseStrategy";

    public int Hash { get; } = IndexGenerator.GenerateIndex(Name);

    /// <summary>The table in which the hash of this name must be unique. Identifiers of all kinds share one table.</summary>
    public string Table => Kind switch
    {
        Ability or Template => Template,
        Graph or "" => Kind,
        _ => "Identifier",
    };

    public static ListedName Of(string line)
    {
        var space = line.IndexOf(' ');
        return space < 0 ? new("", line) : new(line.Substring(0, space), line.Substring(space + 1));
    }
}
