using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>
/// How generated code gets at a member: plainly where the language allows it, else through an accessor that the runtime connects
/// with the member at the first call and that then costs no more than the plain way.
/// </summary>
/// <param name="Read">The member of the object {0}.</param>
/// <param name="Write">The statement that gives it the value {1}.</param>
/// <param name="Accessor">The declaration that both need, or nothing.</param>
public sealed record MemberPath(string Read, string Write, string Accessor)
{
    public static MemberPath Of(ISymbol member, INamedTypeSymbol user, string accessor, Compilation compilation)
    {
        if (IsPlain(member, compilation))
            return new($"{{0}}.{member.Name}", $"{{0}}.{member.Name} = {{1}}", "");

        var owner = member.ContainingType;
        var target = owner.IsValueType ? "ref {0}"
            : SymbolEqualityComparer.Default.Equals(owner, user) ? "{0}"
            : $"({owner.FullName()}){{0}}";

        var declaration = Declaration(member.OriginalDefinition, accessor);
        var call = accessor;
        if (owner.IsGenericType)
        {
            // The runtime looks for the class's type parameters on the class of the accessor.
            declaration = $$"""
                    private static class {{accessor}}Of<{{string.Join(", ", owner.TypeParameters.Select(item => item.Name))}}>{{Constraints(owner)}}
                    {
                    {{declaration.Replace("private", "public").Replace("\n", "\n    ")}}
                    }
                """;
            call = $"{accessor}Of<{string.Join(", ", owner.TypeArguments.Select(item => item.FullName()))}>.{accessor}";
        }

        return member is IPropertySymbol
            ? new("", $"{call}({target}, {{1}})", declaration)
            : new($"{call}({target})", $"{call}({target}) = {{1}}", declaration);
    }

    private static string Declaration(ISymbol member, string accessor)
    {
        var target = $"{(member.ContainingType.IsValueType ? "ref " : "")}{member.ContainingType.FullName()} target";
        return member is IPropertySymbol property
            ? $"""
                    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_{member.Name}")]
                    private static extern void {accessor}({target}, {property.Type.FullName()} value);
                """
            : $"""
                    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "{member.Name}")]
                    private static extern ref {((IFieldSymbol)member).Type.FullName()} {accessor}({target});
                """;
    }

    /// <summary>What the class asks of its type parameters, from " where" on.</summary>
    private static string Constraints(INamedTypeSymbol type)
    {
        var text = type.OriginalDefinition.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat.WithGenericsOptions(
            SymbolDisplayGenericsOptions.IncludeTypeParameters | SymbolDisplayGenericsOptions.IncludeTypeConstraints));
        var start = text.IndexOf(" where ");
        return start < 0 ? "" : text.Substring(start);
    }

    private static bool IsPlain(ISymbol member, Compilation compilation) =>
        member.CanBeReferencedByName
        && compilation.IsSymbolAccessibleWithin((member as IPropertySymbol)?.SetMethod ?? member, compilation.Assembly);
}
