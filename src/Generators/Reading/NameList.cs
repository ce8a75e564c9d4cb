using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>A file in the game's Registry/ folder, with one name on each line.</summary>
public sealed record NameList(string File, EquatableArray<ListedName> Names)
{
    /// <summary>Whether a name's line in this file is the index of that component or system.</summary>
    public bool Numbers => Path.GetFileName(File) is "components.txt" or "systems.txt";

    public static bool IsOne(AdditionalText file) => Path.GetFileName(Path.GetDirectoryName(file.Path)) == "Registry";

    public static NameList Read(AdditionalText file, CancellationToken cancellation) => new(
        file.Path,
        new(file.GetText(cancellation)!.ToString().TrimEnd().Split('\n').Select(line => ListedName.Of(line.Trim()))));
}

/// <summary>The lists of the game and the names in its content. Other assemblies have none.</summary>
public sealed record Lists(EquatableArray<NameList> Files, EquatableArray<ListedName> Content)
{
    public bool IsGame => !Files.IsEmpty;

    /// <summary>Line n, counted from 1, contains the component with index n.</summary>
    public IEnumerable<ListedName> Components => this["components.txt"];

    public IEnumerable<ListedName> Systems => this["systems.txt"];

    /// <summary>Line n, counted from 0, contains the component whose resolver has index n.</summary>
    public IEnumerable<ListedName> Records => this["resolvers.txt"];

    /// <summary>The names of identifiers, templates and graphs: those in the content, and further ones from names.txt.</summary>
    public IEnumerable<ListedName> Names => Content.Concat(this["names.txt"]).Distinct();

    /// <summary>The types in the table of documentation, in its order.</summary>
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
            .Combine(context.ReadContentNames())
            .Select((both, _) => new Lists(new(both.Left), both.Right));
}
