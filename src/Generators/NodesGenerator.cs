using Generators.Reading;
using Generators.Writing;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Generates a node class for every public method of a class marked [Nodes], so that behaviour
/// graphs can use it. The parameters become fields that the graph's document sets.
/// </summary>
[Generator]
public sealed class NodesGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var families = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Strategies.NodesAttribute", static (_, _) => true, static (found, _) => NodeReader.Read((INamedTypeSymbol)found.TargetSymbol));

        context.RegisterSourceOutput(families, NodeWriter.Write);
    }
}
