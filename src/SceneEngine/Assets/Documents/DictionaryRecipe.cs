using System.Collections;

namespace SceneEngine;

internal sealed class DictionaryRecipe(Type type, List<(object Key, object? Value)> entries) : Recipe
{
    /// <summary>The type of the values; null when the type is not a dictionary.</summary>
    public static Type? ValueOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) ? type.GetGenericArguments()[1] : null;

    protected override object Make(ReadOnlySpan<SceneObject> family)
    {
        var made = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var (key, value) in entries)
            if (value != DocumentValue.Wrong)
                made.Add(key, Make(value, family));
        return made;
    }
}
