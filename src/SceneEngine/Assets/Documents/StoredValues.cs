namespace SceneEngine;

/// <summary>
/// What the stored fields of an object hold, to be copied onto others of its class as often as wanted: lists and plain
/// data become copies of their own, assets are shared. Later changes of the object don't show here.
/// </summary>
public sealed class StoredValues
{
    private readonly ObjectRecipe _recipe;

    private StoredValues(ObjectRecipe recipe) => _recipe = recipe;

    public static StoredValues Of(object source)
    {
        var type = StoredType.Of(source.GetType());
        var recipe = new ObjectRecipe(type);
        foreach (var member in type.Members) recipe.Add(member, Recipe.Of(member.Get(source)));
        return new StoredValues(recipe);
    }

    /// <summary>Fields whose values can be neither copied nor shared, such as events, keep what the target has.</summary>
    public void CopyTo(object target) => _recipe.Fill(target);

    /// <summary>A new object of the class with these values.</summary>
    public object Create() => Recipe.Make(_recipe)!;
}
