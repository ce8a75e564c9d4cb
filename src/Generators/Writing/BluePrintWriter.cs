using System.Collections.Generic;
using System.Linq;
using Generators.Reading;
using Microsoft.CodeAnalysis;

namespace Generators.Writing;

/// <summary>Generates the blueprint of a component or system, with the code that copies its stored fields.</summary>
internal static class BluePrintWriter
{
    /// <summary>Two types have a second blueprint class with this name. Templates use the first.</summary>
    private static readonly Dictionary<string, string> secondNames = new()
    {
        ["AlreadyHaveWeaponUITagComponent"] = "AlreadyHaveBuyWeaponUITagComponentBluePrint",
        ["PurchaseCostHolderSystem"] = "PurchaseCostHolderSystemSystemBluePrint",
    };

    public static string NameOf(TypeName type) => $"{type.Name}BluePrint";

    public static void Write(SourceProductionContext output, TypeModel type)
    {
        Write(output, type, NameOf(type.Name));
        if (secondNames.TryGetValue(type.Name.Name, out var second))
            Write(output, type, second);
    }

    private static void Write(SourceProductionContext output, TypeModel type, string name)
    {
        var held = type.Name.FullName;
        var container = type.Name.IsSystem ? "SystemBluePrint" : "ComponentBluePrintContainer";

        output.AddFile(type.Name.File(name), $$"""
            using System.Runtime.CompilerServices;

            namespace ZeltFramework.Engine;

            {{type.Name.Access}} sealed class {{name}} : {{container}}<{{held}}>
            {
                protected override void CopyStoredFields({{held}} from, {{held}} to)
                {
                    {{type.FieldCopy.Statements.Indented(2)}}
                }
            {{string.Concat(type.FieldCopy.Members.Select(member => $"\n{member}\n"))}}}
            """);
    }
}
