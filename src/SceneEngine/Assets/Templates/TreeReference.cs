namespace SceneEngine;

/// <summary>Refers by name to a scene object of the same template, or to the script of the wanted type on that object.</summary>
/// <param name="name">Where several objects have the same name, their parents' names tell them apart, like "Front/Wheel".</param>
internal sealed class TreeReference(DocumentValue place, Type wanted, string name) : Recipe
{
    private int part, script = -1;

    /// <param name="written">
    /// Indexes of the parts that the template's own document lists. They are searched before the parts of embedded templates.
    /// </param>
    public void Find(List<TemplatePart> parts, int[] written)
    {
        var found = Called(name, parts, written);
        if (found.Count == 0)
            found = Called(name, parts, Enumerable.Range(0, parts.Count));
        if (!IsOne(found, place, name, parts))
            return;

        part = found[0];
        if (wanted == typeof(SceneObject))
            return;

        script = Array.FindIndex(parts[part].Scripts, script => wanted.IsAssignableFrom(script.Type));
        if (script < 0)
            place.Fail($"no {wanted.Name} stands on \"{name}\"");
    }

    /// <summary>The parts that have this name, below parents with the names before it.</summary>
    public static List<int> Called(string name, List<TemplatePart> parts, IEnumerable<int> among)
    {
        var path = name.Split('/');
        return [.. among.Where(i => Means(path, parts, i))];
    }

    /// <summary>False after reporting that the name fits no part, or several.</summary>
    public static bool IsOne(List<int> found, DocumentValue place, string name, IEnumerable<TemplatePart> parts)
    {
        if (found.Count == 0)
            place.Unknown("object of this template", name, parts.Select(part => part.Name));
        if (found.Count > 1)
            place.Fail($"{found.Count} objects are called \"{name}\"; write the parent's name before it, like \"Parent/{name}\"");
        return found.Count == 1;
    }

    protected override object Make(ReadOnlySpan<SceneObject> family) =>
        script < 0 ? family[part] : family[part].Scripts[script];

    private static bool Means(string[] path, List<TemplatePart> parts, int i)
    {
        for (var n = path.Length - 1; n >= 0; n--, i = parts[i].Parent)
            if (i < 0 || parts[i].Name != path[n])
                return false;

        return true;
    }
}
