namespace ZeltFramework.Core.Generator;

// Generates the masks: rows of 64-bit words. In one word a component has a bit of its own; in the others bit 0 or 63 is set.
public sealed partial class CodeGenerator
{
    /// <summary>The first word has room for 62 components, every later one for 61.</summary>
    private const int ComponentsInWord = 61;

    private static string GetZeltMaskName() => nameof(ZeltMask);

    public string GenerateZeltMasks() => NameSpace("ZeltFramework.Core",
        Block(1, "public static partial class ZeltMasks",
            GetZeltMasksFields(),
            new ParagraphSyntax(),
            Block(2, "static ZeltMasks()", GetZeltMaskBody()))).ToString();

    /// <summary>For each word the index of the component's bit in it; 63 in the words before its own, 0 in later ones.</summary>
    public int[] CalculateIndexesForMask(int index, int fieldCounts)
    {
        var bits = new int[fieldCounts + 1];
        var word = 0;

        for (; word < fieldCounts && index + 2 >= 64; word++, index -= ComponentsInWord)
            bits[word] = 63;

        if (word < fieldCounts && index >= 0)
            bits[word] = index + 2;

        return bits;
    }

    /// <summary>The number of words that the masks need.</summary>
    private int ComponentsCount() => (int)Math.Ceiling(Math.Max(componentTypes.Count, 1) / (double)ComponentsInWord);

    private TreeSyntaxNode GetZeltMasksFields() => Tree(componentTypes.Select(type => Lines(2,
        $"private static {GetZeltMaskName()} {Lower(type)};",
        $"public static ref {GetZeltMaskName()} {type.Name} => ref {Lower(type)};")));

    private TreeSyntaxNode GetZeltMaskBody() =>
        Tree(componentTypes.Select((type, index) => Line(4, $"{Lower(type)} = {GetNewComponentSolved(index, ComponentsCount())}")));

    private TreeSyntaxNode GetNewComponentSolved(int index, int fieldCount) => Tree(
        new ParagraphSyntax(),
        List(4, $"new {GetZeltMaskName()}", MaskValues(index, fieldCount)));

    private TreeSyntaxNode MaskValues(int index, int fieldCount)
    {
        var bits = CalculateIndexesForMask(index, fieldCount);
        var isInLastWord = bits[fieldCount - 1] >= 2;

        return Tree([
            Line(5, $"Index = {index},"),
            .. Words(fieldCount).Select(word =>
                Line(5, $"Mask0{word} = 1ul << {(word < fieldCount && isInLastWord ? 0 : bits[word - 1])},")),
        ]);
    }

    private static IEnumerable<int> Words(int count) => Enumerable.Range(1, count);
}
