using System.Collections.Generic;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>
/// How generated code gets at a member: plainly where the language allows it, else through an accessor that the runtime connects
/// with the member at the first call and that then costs no more than the plain way.
/// </summary>
/// <remarks>The compiler hides private members of other assemblies: a base class that tests derive from too needs protected ones.</remarks>
/// <param name="Read">The member of the object {0}.</param>
/// <param name="Write">The statement that gives it the value {1}.</param>
/// <param name="Accessor">The declaration that both need, or nothing.</param>
public sealed record MemberPath(string Read, string Write, string Accessor)
{
    /// <summary>Null, with a problem noted, for a hidden member of a generic class: the runtime finds none by an accessor.</summary>
    public static MemberPath? Of(ISymbol member, INamedTypeSymbol user, string accessor, Compilation compilation, List<string> problems)
    {
        if (IsPlain(member, compilation))
            return new($"{{0}}.{member.Name}", $"{{0}}.{member.Name} = {{1}}", "");

        if (member.ContainingType.IsGenericType)
        {
            problems.Add($"{member.ContainingType.Name}.{member.Name} is hidden inside a generic class: make it internal or public");
            return null;
        }

        var owner = member.ContainingType.FullName();
        var target = member.ContainingType.IsValueType ? "ref {0}"
            : SymbolEqualityComparer.Default.Equals(member.ContainingType, user) ? "{0}"
            : $"({owner}){{0}}";
        var by = member.ContainingType.IsValueType ? "ref " : "";

        if (member is IPropertySymbol property)
        {
            return new("", $"{accessor}({target}, {{1}})", $"""
                    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_{member.Name}")]
                    private static extern void {accessor}({by}{owner} target, {property.Type.FullName()} value);
                """);
        }

        return new($"{accessor}({target})", $"{accessor}({target}) = {{1}}", $"""
                [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "{member.Name}")]
                private static extern ref {((IFieldSymbol)member).Type.FullName()} {accessor}({by}{owner} target);
            """);
    }

    private static bool IsPlain(ISymbol member, Compilation compilation) =>
        member.CanBeReferencedByName
        && compilation.IsSymbolAccessibleWithin((member as IPropertySymbol)?.SetMethod ?? member, compilation.Assembly);
}
