using System.Text.Json;

namespace SceneEngine;

/// <summary>Reads a value according to the type of its field.</summary>
internal static class ValueReader
{
    /// <summary>The value or a recipe for it; <see cref="DocumentValue.Wrong"/> after reporting a mistake.</summary>
    public static object? Read(DocumentValue value, Type type, StoredMember? member = null)
    {
        var kind = value.Json.ValueKind;
        var inner = Nullable.GetUnderlyingType(type);
        if (kind == JsonValueKind.Null && (inner is not null || !type.IsValueType))
            return inner is not null || member?.AllowsNull(type) != false ? null : value.Fail("it cannot be null");

        type = inner ?? type;

        var text = kind == JsonValueKind.String ? value.Json.GetString() : null;
        if (ListRecipe.ItemOf(type) is { } item)
        {
            if (kind == JsonValueKind.Array)
                return ReadList(value, type, item, member);

            if (text?.StartsWith(Table.Prefix, StringComparison.Ordinal) == true)
                return Table.ReadRows(value, text[Table.Prefix.Length..], type, item);
        }

        if (member?.Form is { } marked)
            return Own(marked.Read(value, type));

        if (value.File.Rules.FormOf(type) is { } form)
            return Own(form(value, type));

        if (type.IsEnum)
            return ReadEnum(value, type);

        if (typeof(Asset).IsAssignableFrom(type))
            return text is not null ? ReadReference(value, type, text) : ReadInnerAsset(value, type);

        if (type == typeof(SceneObject) || typeof(Script).IsAssignableFrom(type) || text is not null && type.IsInterface)
            return ReadTreeReference(value, type);

        if (ListRecipe.ItemOf(type) is not null)
            return value.Expected("a list [ ... ]");

        if (DictionaryRecipe.ValueOf(type) is { } entry)
            return ReadDictionary(value, type, entry);

        return ReadObject(value, type);
    }

    /// <summary>Reads the fields of an object whose class is known already.</summary>
    public static ObjectRecipe ReadFields(DocumentValue value, StoredType type)
    {
        var recipe = new ObjectRecipe(type);
        var namesType = type.Find("type") is null;
        var fields = value.Members();
        foreach (var field in fields)
        {
            if (namesType && field.Name == "type")
                continue;

            if (type.Find(field.Name) is { } member)
                recipe.Add(member, Read(field, member.Type, member));
            else
                value.NoField(field.Name, type.Type.Name, type.Members.Select(known => known.Name));
        }

        foreach (var member in type.Needed)
            if (fields.Find(member.Name) is null)
                value.Fail($"{type.Type.Name} needs \"{member.Name}\" ({member.Type.Name})");
        if (typeof(IChecked).IsAssignableFrom(type.Type))
            value.File.Checks.Add(() =>
        {
            if (recipe.MakeAlone() is IChecked { Mistake: { } mistake })
                value.Fail(mistake);
        });
        return recipe;
    }

    // Values from a form are shared. Lists and dictionaries are mutable, so each object gets a copy.
    private static object? Own(object? read) =>
        read?.GetType() is { } type && (ListRecipe.ItemOf(type) ?? DictionaryRecipe.ValueOf(type)) is not null ? Recipe.Of(read) : read;

    private static object ReadList(DocumentValue value, Type type, Type item, StoredMember? member)
    {
        var items = new List<object?>();
        foreach (var entry in value.Items())
            items.Add(Read(entry, item, member));
        return ListRecipe.Of(type, items);
    }

    private static object ReadDictionary(DocumentValue value, Type type, Type entry)
    {
        if (type.GetGenericArguments()[0] != typeof(string))
            return value.Fail($"{type.Name} cannot be written: its keys are no texts");

        var entries = new List<(object, object?)>();
        foreach (var member in value.Members())
            entries.Add((member.Name, Read(member, entry)));
        return new DictionaryRecipe(type, entries);
    }

    private static object ReadEnum(DocumentValue value, Type type)
    {
        if (value.Text() is not { } text)
            return DocumentValue.Wrong;

        var names = Enum.GetNames(type);
        return Array.IndexOf(names, text) >= 0 ? Enum.Parse(type, text) : value.Unknown(type.Name, text, names);
    }

    /// <summary>The asset with that key; reports a mistake when there is none of that type.</summary>
    public static object ReadReference(DocumentValue value, Type type, string key)
    {
        var assets = value.File.Assets;
        if (assets.Seek(type, key) is not { } file)
            return value.Fail(assets.NameOfMissing(type, key));

        if (file.Asset is null)
            return DocumentValue.Wrong; // the asset's own mistake is reported already

        if (type.IsInstanceOfType(file.Asset))
            return file.Asset;

        return value.Fail($"\"{key}\" is no {type.Name} but a {file.Asset.GetType().Name}");
    }

    /// <summary>Reads an asset that has no file of its own but is written where it is used.</summary>
    private static object ReadInnerAsset(DocumentValue value, Type type)
    {
        if (value.Json.ValueKind != JsonValueKind.Object)
            return value.Expected($"the name of a {type.Name}");

        if ((value.File.Rules.Choose(value, type) ?? value.ChosenType(type)) is not { } chosen)
            return DocumentValue.Wrong;

        var asset = (Asset)StoredType.Of(chosen).Create();
        asset.Name = value.File.Name;
        // All instances of the template share this asset, so it cannot refer to the scene objects of one of them.
        var references = value.File.TreeReferences;
        value.File.TreeReferences = null;
        asset.Read(value);
        value.File.TreeReferences = references;
        value.File.Inner.Add(asset);
        return asset;
    }

    private static object ReadTreeReference(DocumentValue value, Type type)
    {
        if (value.Text() is not { } name)
            return DocumentValue.Wrong;

        if (value.File.TreeReferences is not { } references)
            return value.Fail($"a {type.Name} of the scene can only be named in a template of scene objects");

        var reference = new TreeReference(value, type, name);
        references.Add(reference);
        return reference;
    }

    private static object ReadObject(DocumentValue value, Type type)
    {
        if (value.Json.ValueKind != JsonValueKind.Object)
            return value.Expected($"{{ ... }} with the fields of {type.Name}");

        if (value.ChosenType(type) is not { } chosen)
            return DocumentValue.Wrong;

        var recipe = ReadFields(value, StoredType.Of(chosen));
        return chosen.IsValueType && recipe.IsFixed ? Recipe.Make(recipe)! : recipe;
    }
}
