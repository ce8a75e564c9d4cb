using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace SceneEngine;

/// <summary>
/// Makes a new copy of a mutable value, such as a list, for each object that gets it. Values that can
/// be shared, such as numbers, texts and assets, need no recipe and are stored directly.
/// </summary>
internal abstract class Recipe
{
    private const int DeepestValue = 32;

    /// <param name="family">The scene objects of the template's new instance, for references among them.</param>
    protected abstract object Make(ReadOnlySpan<SceneObject> family);

    public static object? Make(object? value, ReadOnlySpan<SceneObject> family = default) =>
        value is Recipe recipe ? recipe.Make(family) : value;

    /// <summary>Whether no copies are needed: the value is immutable, or all its users are meant to see changes of it.</summary>
    public static bool IsShared([NotNullWhen(false)] object? value) => value is null or string or Asset or SceneObject or Script or Curve or Type;

    /// <summary>
    /// A recipe for copies of an existing object, or the object itself when it can be shared;
    /// <see cref="DocumentValue.Wrong"/> when it can be neither copied nor shared.
    /// </summary>
    public static object? Of(object? value, int depth = 0)
    {
        if (IsShared(value))
            return value;

        if (depth > DeepestValue)
            throw new InvalidOperationException($"A {value.GetType()} leads back to itself.");

        var type = value.GetType();
        if (ListRecipe.ItemOf(type) is not null)
        {
            var items = new List<object?>();
            foreach (var item in (IList)value)
                items.Add(Of(item, depth + 1));
            return ListRecipe.Of(type, items);
        }

        if (DictionaryRecipe.ValueOf(type) is not null)
        {
            var entries = new List<(object, object?)>();
            foreach (DictionaryEntry entry in (IDictionary)value)
                entries.Add((entry.Key, Of(entry.Value, depth + 1)));
            return new DictionaryRecipe(type, entries);
        }

        var isPlain = type.IsValueType || type.Assembly != typeof(object).Assembly && value is not (IEnumerable or Delegate);
        var stored = StoredType.Of(type);
        if (!isPlain || stored.Obstacle is not null)
            return DocumentValue.Wrong;

        if (type.IsPrimitive || type.IsEnum)
            return value;

        var recipe = new ObjectRecipe(stored);
        foreach (var member in stored.Members)
        {
            var part = Of(member.Get(value), depth + 1);
            if (part == DocumentValue.Wrong && type.IsValueType)
                return part;

            recipe.Add(member, part);
        }

        return type.IsValueType && recipe.IsFixed ? value : recipe;
    }
}
