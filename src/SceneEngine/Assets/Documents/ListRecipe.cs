using System.Collections;

namespace SceneEngine;

/// <summary>Makes an array or a list.</summary>
internal sealed class ListRecipe : Recipe
{
    private readonly Type _type;
    private readonly object?[] _items;

    private ListRecipe(Type type, List<object?> items) => (_type, _items) = (type, [.. items]);

    /// <summary>The type of the entries; null when the type is neither an array nor a list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsSZArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>An empty array is shared: nobody can change it.</summary>
    public static object Of(Type type, List<object?> items)
    {
        items.RemoveAll(static item => item == DocumentValue.Wrong);
        var recipe = new ListRecipe(type, items);
        return type.IsArray && items.Count == 0 ? recipe.Make([]) : recipe;
    }

    protected override object Make(ReadOnlySpan<SceneObject> family)
    {
        if (_type.IsArray)
        {
            var array = Array.CreateInstance(_type.GetElementType()!, _items.Length);
            for (int i = 0; i < _items.Length; i++) array.SetValue(Make(_items[i], family), i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(_type)!;
        foreach (object? item in _items) list.Add(Make(item, family));
        return list;
    }
}
