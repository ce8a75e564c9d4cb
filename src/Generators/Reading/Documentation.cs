using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators.Reading;

/// <summary>The contents of a type's [Documentation] attributes.</summary>
/// <param name="Name">The same name as at run time, with the number of type parameters.</param>
public sealed record Documentation(string Name, string Kind, EquatableArray<string> Tags, EquatableArray<string> Comments)
{
    public const string Attribute = "ZeltFramework.Core.DocumentationAttribute";

    /// <summary>Null for a method that does not become a node.</summary>
    public static Documentation? Of(ISymbol symbol)
    {
        if (symbol is IMethodSymbol && !symbol.ContainingType.IsMarked("NodesAttribute"))
            return null;

        var texts = Attributes(symbol).Select(Texts).ToList();
        return new Documentation(
            symbol.MetadataName,
            KindOf(symbol),
            new(texts.SelectMany(all => all.Take(all.Count == 1 ? 1 : all.Count - 1))),
            new(texts.Where(all => all.Count > 1).Select(all => all[all.Count - 1]).Where(comment => comment != "")));
    }

    /// <summary>The attributes as source code, for the class that is generated from a method.</summary>
    public static string CopyFrom(ISymbol symbol) => string.Concat(Attributes(symbol).Select(mark =>
        $"[global::{Attribute}({string.Join(", ", Texts(mark).Select(Quoted))})]\n"));

    public static string Quoted(string text) => SymbolDisplay.FormatLiteral(text, quote: true);

    private static IEnumerable<AttributeData> Attributes(ISymbol symbol) =>
        symbol.GetAttributes().Where(mark => mark.AttributeClass?.ToDisplayString() == Attribute);

    /// <summary>The topics, then the comment. A single text is a topic.</summary>
    private static List<string> Texts(AttributeData mark) => mark.ConstructorArguments
        .SelectMany(item => item.Kind == TypedConstantKind.Array ? item.Values.AsEnumerable() : [item])
        .Select(item => (string)item.Value!)
        .ToList();

    private static string KindOf(ISymbol symbol) => symbol switch
    {
        INamedTypeSymbol { IsAbstract: true } or not INamedTypeSymbol => "Common",
        INamedTypeSymbol { IsGenericType: false } type when type.IsA("IComponent") => "Component",
        INamedTypeSymbol { TypeKind: TypeKind.Class } type when type.IsA("ISystem") => "System",
        _ => "Common",
    };
}
