namespace ZeltFramework.Core;

/// <summary>
/// Calculates the hash that stands for the name of a component, system, identifier, template or graph. Saves and content contain
/// these hashes, so the results must never change. The code generator compiles this same file, so it must not depend on any other.
/// </summary>
public static class IndexGenerator
{
    /// <summary>The hash of the type's name without namespace; 0 for null.</summary>
    public static int GetIndexForType(Type? c) => c is null ? 0 : GetIndexForType(c.Name);

    /// <summary>The hash of the name of an asset or template; 0 for null.</summary>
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
