using ZeltFramework.Core;

namespace Generators.Reading;

/// <summary>A name and, where a list mixes them, the kind of thing that it names: "Kind Name".</summary>
public sealed record ListedName(string Kind, string Name)
{
    public const string Ability = "Ability";
    public const string Template = "EntityContainer";
    public const string Graph = "BaseStrategy";

    public int Hash { get; } = IndexGenerator.GenerateIndex(Name);

    /// <summary>Names of one table must differ in their hashes. Identifiers of all kinds share one.</summary>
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
