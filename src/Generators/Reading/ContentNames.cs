using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Reading;

/// <summary>
/// Reads the names that code shares with the content. Identifiers are listed in identifiers.json; templates and graphs have the names
/// of their files. The project only passes on the names of these files, so that a change in their text causes no new build.
/// </summary>
internal static class ContentNames
{
    private static readonly Regex comment = new("//.*");
    private static readonly Regex kind = new(@"""(\w+)""\s*:\s*\[([^]]*)\]");
    private static readonly Regex name = new(@"""([A-Za-z_]\w*)""");

    public static IncrementalValueProvider<EquatableArray<ListedName>> ReadContentNames(this IncrementalGeneratorInitializationContext context)
    {
        var identifiers = context.AdditionalTextsProvider
            .Where(file => Path.GetFileName(file.Path) == "identifiers.json")
            .SelectMany((file, cancellation) => Identifiers(file.GetText(cancellation)!.ToString()))
            .Collect();
        var files = context.AnalyzerConfigOptionsProvider.Select((options, _) => new EquatableArray<ListedName>(
            Files(options, "TemplateNames").Select(Template).Concat(Files(options, "GraphNames").Select(file => new ListedName(ListedName.Graph, file)))));

        return identifiers.Combine(files).Select((both, _) => new EquatableArray<ListedName>(both.Left.Concat(both.Right)));
    }

    private static IEnumerable<ListedName> Identifiers(string document) =>
        from names in kind.Matches(comment.Replace(document, "")).Cast<Match>()
        from found in name.Matches(names.Groups[2].Value).Cast<Match>()
        select new ListedName(names.Groups[1].Value, found.Groups[1].Value);

    private static ListedName Template(string file) =>
        new(file.EndsWith(ListedName.Ability, StringComparison.Ordinal) ? ListedName.Ability : ListedName.Template, file);

    private static IEnumerable<string> Files(AnalyzerConfigOptionsProvider options, string property) =>
        options.GlobalOptions.TryGetValue("build_property." + property, out var names)
            ? names.Split(['|'], StringSplitOptions.RemoveEmptyEntries).OrderBy(file => file, StringComparer.Ordinal)
            : [];
}
