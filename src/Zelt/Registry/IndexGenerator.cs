namespace ZeltFramework.Core;

/// <summary>
/// The name hash by which components, systems, identifiers, templates and graphs are known. Saves and content carry it, so no value
/// may ever change. The compiler's generator uses this very file: keep it free of everything else.
/// </summary>
public static class IndexGenerator
{
    /// <summary>The hash of the type's short name, without namespace; 0 for no type.</summary>
    public static int GetIndexForType(Type? c) => c is null ? 0 : GetIndexForType(c.Name);

    /// <summary>The hash of an asset's or template's name; 0 for no name.</summary>
    public static int GenerateIndex(string? data) => GetIndexForType(data);

    public static int GetIndexForType(string? typeName)
    {
        if (string.IsNullOrEmpty(typeName))
            return 0;

        unchecked
        {
            var hash = typeName!.Length + Word(typeName[0]) + Word(typeName[typeName.Length - 1]);

            for (var i = 0; i < typeName.Length; i++)
            {
                var word = Word(typeName[i]);
                hash += ((word * i * i) ^ 0x99AA03) + (word * i) + (i * 101161) + 303483;
            }

            return hash;
        }
    }

    private static int Word(char unit) => unit | (unit << 16);
}
