using System.Collections.Generic;
using Microsoft.CodeAnalysis;

namespace Generators.Reading;

/// <summary>All interfaces of a class, in the same order in which <c>Type.GetInterfaces()</c> returns them at run time.</summary>
/// <remarks>
/// The runtime starts with the interfaces of the base class, in that class's order, and adds the declared ones one by one.
/// Each is directly followed by the interfaces that it extends. An interface that is in the list already keeps its place.
/// </remarks>
public static class InterfaceOrder
{
    public static List<INamedTypeSymbol> Of(INamedTypeSymbol type)
    {
        var interfaces = type.BaseType is null ? [] : Of(type.BaseType);
        AddDeclared(type, interfaces);
        return interfaces;
    }

    private static void AddDeclared(INamedTypeSymbol type, List<INamedTypeSymbol> interfaces)
    {
        foreach (var declared in type.Interfaces)
        {
            if (interfaces.Exists(known => SymbolEqualityComparer.Default.Equals(known, declared)))
                continue;

            interfaces.Add(declared);
            AddDeclared(declared, interfaces);
        }
    }
}
