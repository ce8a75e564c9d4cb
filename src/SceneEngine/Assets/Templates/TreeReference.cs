namespace SceneEngine;

/// <summary>Names a scene object of the same template, or the script of the wanted type that stands on it.</summary>
/// <param name="name">May have names of parents before it, like "Front/Wheel", as many as it takes to tell two objects apart.</param>
internal sealed class TreeReference(DocumentValue place, Type wanted, string name) : Recipe
{
    private int part, script = -1;

    /// <param name="written">The parts that the template's own document names; they go before those inside templates that it uses.</param>
    public void Find(List<TemplatePart> parts, int[] written)
    {
        string[] path = name.Split('/');
        var found = new List<int>();
        foreach (int i in written)
            if (Means(path, parts, i)) found.Add(i);
        for (int i = 0, own = found.Count; own == 0 && i < parts.Count; i++)
            if (Means(path, parts, i)) found.Add(i);

        if (found.Count != 1)
        {
            if (found.Count == 0) place.Unknown("object of this template", name, parts.Select(part => part.Name));
            else place.Fail($"{found.Count} objects are called \"{name}\"; write the parent's name before it, like \"Parent/{name}\"");
            return;
        }
        part = found[0];
        if (wanted == typeof(SceneObject)) return;
        script = Array.FindIndex(parts[part].Scripts, script => wanted.IsAssignableFrom(script.Type.Type));
        if (script < 0) place.Fail($"no {wanted.Name} stands on \"{name}\"");
    }

    protected override object Make(ReadOnlySpan<SceneObject> family) =>
        script < 0 ? family[part] : family[part].Scripts[script];

    private static bool Means(string[] path, List<TemplatePart> parts, int i)
    {
        for (int n = path.Length - 1; n >= 0; n--, i = parts[i].Parent)
            if (i < 0 || parts[i].Name != path[n]) return false;
        return true;
    }
}
