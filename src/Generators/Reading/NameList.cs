using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using ZeltFramework.Core;

namespace Generators.Reading;

/// <summary>A file of the game's Registry/ folder, with a name on each line.</summary>
public sealed record NameList(string File, EquatableArray<ListedName> Names)
{
    /// <summary>Its lines give numbers to components or systems.</summary>
    public bool Numbers => Path.GetFileName(File) is "components.txt" or "systems.txt";

    public static bool IsOne(AdditionalText file) => Path.GetFileName(Path.GetDirectoryName(file.Path)) == "Registry";

    public static NameList Read(AdditionalText file, CancellationToken cancellation) => new(
        file.Path,
        new(file.GetText(cancellation)!.ToString().TrimEnd().Split('\n').Select(line => ListedName.Of(line.Trim()))));
}

/// <summary>A name and, where the list mixes them, the kind of thing that it names: "Kind Name".</summary>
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

/// <summary>The lists of the game. An assembly without them has no numbers of its own to give.</summary>
public sealed record Lists(EquatableArray<NameList> Files)
{
    public bool IsGame => !Files.IsEmpty;

    /// <summary>Line n names the component with index n.</summary>
    public IEnumerable<ListedName> Components => this["components.txt"];

    public IEnumerable<ListedName> Systems => this["systems.txt"];

    /// <summary>Line n names the component whose record has number n, counted from 0.</summary>
    public IEnumerable<ListedName> Records => this["resolvers.txt"];

    public IEnumerable<ListedName> Content => this["names.txt"];

    /// <summary>The types of the table of documentation in its order.</summary>
    public IEnumerable<ListedName> Documented => this["documentation.txt"];

    private IEnumerable<ListedName> this[string file] =>
        Files.Where(list => Path.GetFileName(list.File) == file).SelectMany(list => list.Names);
}

internal static class ListReader
{
    public static IncrementalValueProvider<Lists> ReadLists(this IncrementalGeneratorInitializationContext context) =>
        context.AdditionalTextsProvider
            .Where(NameList.IsOne)
            .Select(NameList.Read)
            .Collect()
            .Select((files, _) => new Lists(new(files)));
}
