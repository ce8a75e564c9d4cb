using System.Collections.Generic;
using System.Linq;
using Generators.Reading;
using Microsoft.CodeAnalysis;

namespace Generators.Writing;

/// <summary>Generates constants and tables that translate between names and hashes of identifiers, templates and graphs.</summary>
internal static class NameMapsWriter
{
    public static void Write(SourceProductionContext output, Lists lists)
    {
        if (!lists.IsGame)
            return;

        var identifiers = lists.Names.Where(name => name.Table == "Identifier").ToList();
        foreach (var kind in identifiers.GroupBy(name => name.Kind))
            WriteClass(output, $"{kind.Key}Map", Hashes(kind));

        // When identifiers of two kinds have the same name, they share one hash.
        var distinct = identifiers.GroupBy(name => name.Name).Select(same => same.First()).ToList();
        WriteClass(output, "IdentifierToStringMap", Texts(distinct), NamesByHash("IntToString", distinct));

        var templates = lists.Names.Where(name => name.Table == ListedName.Template).ToList();
        WriteClass(
            output, "EntityContainersMap",
            Hashes(templates, "_"), Texts(templates, "_", "_string"), NamesByHash("EntityContainersIDtoString", templates));
        WriteClass(output, "NetworkEntityContainersMap");

        var abilities = templates.Where(name => name.Kind == ListedName.Ability).ToList();
        WriteClass(
            output, "AbilitiesMap", Hashes(abilities), Texts(abilities, "", "_string"),
            Table("AbilitiesToIdentifiersMap", "string, int", abilities.Select(name => $"[\"{name.Name}\"] = {name.Hash},")));

        var graphs = lists.Names.Where(name => name.Table == ListedName.Graph).ToList();
        WriteClass(output, "StrategiesMap", Hashes(graphs), Texts(graphs, "", "_string"), NamesByHash("StrategiesIDtoString", graphs));
    }

    private static void WriteClass(SourceProductionContext output, string name, params string[] parts) => output.AddFile(name, $$"""
        using System.Collections.Generic;

        namespace ZeltFramework.Core;

        public static class {{name}}
        {
            {{string.Join("\n\n    ", parts)}}
        }
        """);

    private static string Hashes(IEnumerable<ListedName> names, string prefix = "") =>
        names.Select(name => $"public const int {prefix}{name.Name} = {name.Hash};").Indented(1);

    private static string Texts(IEnumerable<ListedName> names, string prefix = "", string suffix = "") =>
        names.Select(name => $"public const string {prefix}{name.Name}{suffix} = \"{name.Name}\";").Indented(1);

    private static string NamesByHash(string table, IEnumerable<ListedName> names) =>
        Table(table, "int, string", names.Select(name => $"[{name.Hash}] = \"{name.Name}\","));

    private static string Table(string name, string types, IEnumerable<string> entries) => $$"""
        public static readonly IReadOnlyDictionary<{{types}}> {{name}} = new Dictionary<{{types}}>
            {
                {{entries.Indented(2)}}
            };
        """;
}
