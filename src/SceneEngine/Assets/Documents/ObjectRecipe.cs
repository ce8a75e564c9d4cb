namespace SceneEngine;

/// <summary>Makes an object and fills its fields.</summary>
internal sealed class ObjectRecipe(StoredType type) : Recipe
{
    private readonly List<(StoredMember Member, object? Value)> values = [];

    public StoredType Type => type;

    /// <summary>True when no field needs a copy of its own, so that the finished object can be copied as it is.</summary>
    public bool IsFixed => !values.Exists(static entry => entry.Value is Recipe);

    public void Add(StoredMember member, object? value)
    {
        if (value != DocumentValue.Wrong)
            values.Add((member, value));
    }

    public void Fill(object target, ReadOnlySpan<SceneObject> family = default)
    {
        foreach (var (member, value) in values)
            member.Set(target, Make(value, family));
    }

    /// <summary>Makes the object without the fields that refer to scene objects. It cannot have lists of such references.</summary>
    public object MakeAlone()
    {
        var made = type.Create();
        foreach (var (member, value) in values)
            if (value is not TreeReference)
                member.Set(made, Make(value));
        return made;
    }

    protected override object Make(ReadOnlySpan<SceneObject> family)
    {
        var made = type.Create();
        Fill(made, family);
        return made;
    }
}
