/*
 * Writes a constructor that fills a list with one entry for each type in Assembly that carries a
 * DocumentationAttribute. GetDocumentRepresentationArray collects the entries, and
 * GetDocumentationType sorts each type by looking it up in componentTypes and systems, so those
 * lists must be filled first. Class and enum names are taken with nameof and follow a rename,
 * whereas property names such as SegmentTypes are plain text and do not.
 */
using System.Reflection;

namespace ZeltFramework.Core.Generator;

// Generates the table of all [Documentation] attributes.
public sealed partial class CodeGenerator
{
    public string GetDocumentation() => Tree(
        new UsingSyntax("System.Collections.Generic", 1),
        NameSpace(DefaultNameSpace,
            Block(1, $"public partial class {nameof(ZeltDocumentation)}",
                GetDocumentationConstructor()))).ToString();

    private TreeSyntaxNode GetDocumentationConstructor() => Block(2, $"public {nameof(ZeltDocumentation)}()",
        List(3, $"Documentations = new List<{nameof(DocumentationRepresentation)}>", GetDocumentRepresentationArray()));

    private TreeSyntaxNode GetDocumentRepresentationArray()
    {
        var entries = new TreeSyntaxNode();

        foreach (var type in Assembly)
        {
            // Without inheritance a derived type does not repeat its base's documentation. Several
            // attributes on one type are merged into a single entry.
            var marks = type.GetCustomAttributes<DocumentationAttribute>(inherit: false).ToList();
            if (marks.Count == 0)
                continue;

            entries.Add(Tree(
                Line(4, $"new {nameof(DocumentationRepresentation)}"),
                new LeftScopeSyntax(4),
                GetStringArray("SegmentTypes", marks.SelectMany(mark => mark.SegmentType)),
                GetStringArray("Comments", marks.Select(mark => mark.Comment)),
                Line(5, $"DataType = \"{type.Name}\","),
                GetDocumentationType(type),
                new RightScopeSyntax(4) { IsCommaNeeded = true }));
        }

        return entries;
    }

    /// <summary>
    /// Null and empty texts are dropped, so the arrays of one entry can differ in length and must
    /// not be matched by position.
    /// </summary>
    private static TreeSyntaxNode GetStringArray(string name, IEnumerable<string?> toArray) => Tree(
        Line(5, $"{name} = new string[]"),
        new LeftScopeSyntax(5),
        Lines(6, toArray.Where(text => !string.IsNullOrEmpty(text)).Select(text => $"\"{Escape(text!)}\",")),
        new CompositeSyntax(new TabSpaceSyntax(5), new SimpleSyntax("},\r")));

    /// <summary>
    /// Backslashes go first: a"b becomes a\"b. In the reverse order the backslash added for the
    /// quote would be doubled and the quote would end the literal.
    /// </summary>
    private static string Escape(string text) => text.Replace("\\", "\\\\").Replace("\"", "\\\"");

    private TabSimpleSyntax GetDocumentationType(Type type)
    {
        var kind = componentTypes.Contains(type) ? DocumentationType.Component
            : systems.Contains(type) ? DocumentationType.System
            : DocumentationType.Common;

        return Line(5, $"DocumentationType = {nameof(DocumentationType)}.{kind},");
    }
}
