namespace ZeltFramework.Core.Generator;

/// <summary>The words of generated text, and a small reader that finds them in a source.</summary>
public static class CParse
{
    public const string Using = "using";
    public const string Void = "void";
    public const string Class = "class";
    public const string Public = "public";
    public const string Private = "private";
    public const string Static = "static";
    public const string Namespace = "namespace";
    public const string Paragraph = "\r";
    public const string Space = " ";
    public const string LeftScope = "{";
    public const string RightScope = "}";
    public const string Tab = "\t";
    public const string Semicolon = ";";
    public const string Struct = "struct";
    public const string Return = "return";
    public const string Comma = ",";
    public const string Quote = "\"";
    public const string Dot = ".";

    public static readonly string[] Modifiers = [Public, Private, Static];

    public static string Tabs(int count) => new('\t', Math.Max(0, count));

    /// <summary>Takes the first known modifier out of the text, wherever it stands; null when there is none.</summary>
    public static ISyntax? ExtractModifier(ref string data)
    {
        if (Array.Find(Modifiers, data.Contains) is not { } modifier)
            return null;

        data = data.Replace(modifier, "");
        return new ModificatorSyntax(modifier);
    }

    public static bool IsContainModificator(string data) => Array.Exists(Modifiers, data.Contains);

    /// <summary>
    /// Joins the words of a statement, from this one up to the one with a semicolon, and removes them from the raw data. If this one
    /// already has the semicolon, it is returned and stays there.
    /// </summary>
    public static string GetObjectRecursive(string data, IRawSyntaxData rawSyntaxData)
    {
        if (data.Contains(Semicolon))
            return data;

        var words = rawSyntaxData.RawData ?? [];
        var first = Math.Max(0, Array.IndexOf(words, data));
        if (first < words.Length)
            words[first] = null;

        return GetObjectRecursive(ref data, first + 1, rawSyntaxData);
    }

    /// <summary>Adds the words from this index up to the one with a semicolon, and removes them from the raw data.</summary>
    public static string GetObjectRecursive(ref string currentData, int currentIndex, IRawSyntaxData rawSyntaxData)
    {
        var words = rawSyntaxData.RawData ?? [];
        for (var isEnd = false; currentIndex < words.Length && !isEnd; currentIndex++)
        {
            currentData += words[currentIndex];
            isEnd = words[currentIndex]?.Contains(Semicolon) == true;
            words[currentIndex] = null;
        }

        return currentData;
    }
}

public static class FieldMembers
{
    /// <summary>The first one found counts, so a dictionary of lists is a dictionary.</summary>
    public static readonly List<string> KnownMembers = ["Dictionary", "List", "string", "int", "ComponentsMask", "ulong"];

    public static bool TryGetKnownType(string data, out string type)
    {
        type = KnownMembers.Find(data.Contains) ?? "";
        return type != "";
    }
}
