namespace SceneEngine;

internal static class DocumentFields
{
    /// <summary>The field with that name; null when the document doesn't write it.</summary>
    public static DocumentValue? Find(this List<DocumentValue> fields, string name)
    {
        foreach (var field in fields)
            if (field.Name == name)
                return field;

        return null;
    }
}
