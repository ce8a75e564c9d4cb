using System.Linq;
using Generators.Reading;
using Microsoft.CodeAnalysis;

namespace Generators.Writing;

/// <summary>Generates the node classes for one class marked [Nodes], all in one file.</summary>
internal static class NodeWriter
{
    public static void Write(SourceProductionContext output, NodeFamily family) => output.AddFile(family.Name, $$"""
        namespace {{family.Space}};

        {{string.Join("\n\n", family.Nodes.Select(node => Class(family, node)))}}
        """);

    private static string Class(NodeFamily family, Node node) => $$"""
        {{node.Documentation}}{{family.Access}} sealed class {{node.Name}} : {{node.Base}}
        {
            {{node.Fields.Select(field => field.Declaration).Where(line => line != "").Indented(1)}}

            public override {{node.Does}}(global::ZeltFramework.Core.Entity entity) =>
                {{family.FullName}}.{{node.Name}}({{string.Join(", ", node.Fields.Select(field => field.Argument))}});
        }
        """;
}
