using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>
/// A view of the code that includes the private members of other assemblies, which the compiler usually ignores, together with
/// [NonSerialized] marks on fields. Needed because the game's components and systems inherit such members from the framework.
/// </summary>
/// <remarks>The framework must be built without a reference assembly, which would not contain private members.</remarks>
internal static class WholeView
{
    private static readonly ConditionalWeakTable<Compilation, Compilation> views = new();

    /// <summary>The same compilation with the private members of all assemblies. Created only once.</summary>
    public static Compilation Whole(this Compilation compilation) => views.GetValue(compilation, static known =>
        known.WithOptions(known.Options.WithMetadataImportOptions(MetadataImportOptions.All)));

    /// <summary>The type as it is seen in that compilation.</summary>
    public static INamedTypeSymbol? In(this Compilation whole, SyntaxNode declaration) =>
        whole.GetSemanticModel(declaration.SyntaxTree).GetDeclaredSymbol(declaration) as INamedTypeSymbol;

    /// <summary>Whether the field is marked [NonSerialized]. A compiled assembly stores that as a flag, not as an attribute.</summary>
    public static bool IsNonSerialized(this IFieldSymbol field, Compilation compilation)
    {
        if (field.IsMarked("NonSerializedAttribute"))
            return true;

        if (field.MetadataToken == 0 || compilation.GetMetadataReference(field.ContainingAssembly) is not PortableExecutableReference file
            || file.GetMetadata() is not AssemblyMetadata metadata)
            return false;

        var handle = (FieldDefinitionHandle)MetadataTokens.EntityHandle(field.MetadataToken);
        return (metadata.GetModules()[0].GetMetadataReader().GetFieldDefinition(handle).Attributes & FieldAttributes.NotSerialized) != 0;
    }
}
