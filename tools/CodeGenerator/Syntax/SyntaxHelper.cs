namespace ZeltFramework.Core.Generator;

public static class SyntaxHelper
{
    /// <summary>Adds a piece unless one with the same text is there already.</summary>
    public static void AddUnique(ISyntax syntax, ISyntax add)
    {
        var text = add.ToString();
        if (!syntax.Tree!.Exists(item => item.ToString() == text))
            syntax.Tree.Add(add);
    }
}
