using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The components, or the systems, that templates may list, by their class names.</summary>
internal sealed class ListedTypes
{
    private static readonly BluePrintsProvider bluePrints = new();

    public static readonly ListedTypes Components = new("component", bluePrints.Components, GeneratedTypes.All
        .SelectMany(types => types.Components).Select(row => (row.Name, row.Type)));

    public static readonly ListedTypes Systems = new("system", bluePrints.Systems, GeneratedTypes.All
        .SelectMany(types => types.Systems).Select(row => (row.Name, row.Type)));

    private readonly string kind;
    private readonly Dictionary<string, Type> bluePrintByName;

    private ListedTypes(string kind, IReadOnlyDictionary<Type, Type> bluePrintByType, IEnumerable<(string Name, Type Type)> rows)
    {
        this.kind = kind;
        bluePrintByName = rows.ToDictionary(row => row.Name, row => bluePrintByType[row.Type]);
    }

    /// <summary>Reads a filter, which documents write as a list of component names.</summary>
    public static object ReadFilter(DocumentValue value, Type type)
    {
        var filter = new Filter();
        foreach (var entry in value.Items())
        {
            if (entry.Text() is not { } name || !Components.Knows(entry, name))
                continue;

            if (filter.Lenght == Filter.Places)
                entry.Fail($"a filter holds up to {Filter.Places} component types");
            filter.Add(IndexGenerator.GetIndexForType(name));
        }

        return filter;
    }

    /// <summary>Whether the registry has this name; reports a mistake if not.</summary>
    public bool Knows(DocumentValue place, string name)
    {
        if (bluePrintByName.ContainsKey(name))
            return true;

        var other = this == Components ? Systems : Components;
        if (other.bluePrintByName.ContainsKey(name))
            place.Fail($"{name} is a {other.kind}, not a {kind}");
        else
            place.Unknown(kind, name, bluePrintByName.Keys);

        return false;
    }

    /// <summary>Creates an empty blueprint for a name in the registry.</summary>
    public object CreateBluePrint(string name) => Activator.CreateInstance(bluePrintByName[name])!;
}
