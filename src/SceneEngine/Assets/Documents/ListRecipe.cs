using System.Collections;

namespace SceneEngine;

internal sealed class ListRecipe : Recipe
{
    private readonly Type type;
    private readonly object?[] items;

    private ListRecipe(Type type, List<object?> items) => (this.type, this.items) = (type, [.. items]);

    /// <summary>The type of the entries; null when the type is neither an array nor a list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsSZArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>
    /// The recipe for the list or array; an empty array is returned itself, since it can be shared: nobody can change it.
    /// </summary>
    public static object Of(Type type, List<object?> items)
    {
        items.RemoveAll(static item => item == DocumentValue.Wrong);
        var recipe = new ListRecipe(type, items);
        return type.IsArray && items.Count == 0 ? recipe.Make([]) : recipe;
    }

    protected override object Make(ReadOnlySpan<SceneObject> family)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, items.Length);
            for (var i = 0; i < items.Length; i++)
                array.SetValue(Make(items[i], family), i);
            return array;
        }

        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(Make(item, family));
        return list;
    }
}
