using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>
/// How generated code accesses a member: directly where the language allows it, otherwise through an accessor
/// method that the runtime links to the member. After its first call, the accessor is as fast as direct access.
/// </summary>
/// <param name="Read">The expression that reads the member of the object {0}.</param>
/// <param name="Write">The expression that sets the member of the object {0} to the value {1}.</param>
/// <param name="Accessor">The declaration of the accessor method; empty for direct access.</param>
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
            // For a member of a generic class, the runtime only finds the accessor in a class with the same type parameters.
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

    /// <summary>The constraints of the class's type parameters, starting with " where".</summary>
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
