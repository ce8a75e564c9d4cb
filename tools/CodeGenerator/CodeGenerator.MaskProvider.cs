/*
 * Writes a class with functions that create, combine, compare, hash and test masks, and the part
 * of the mask struct that declares its further words. The constructor it writes assigns the
 * functions to members of the same class. Everything is unrolled over one list of word numbers, so
 * the functions and the struct's fields stay in step when the number of components calls for
 * another word.
 */
namespace ZeltFramework.Core.Generator;

// Generates the operations on masks, written out for each of a mask's 64-bit words.
public sealed partial class CodeGenerator
{
    public string GenerateMaskProvider()
    {
        var mask = GetZeltMaskName();
        // Numbers run from 1. With 61 components this is just 1, with 62 it is 1 and 2, and
        // without components there is still one word.
        var words = Words(ComponentsCount()).ToList();

        // GetMinusFunc uses XOR, so it removes bits only if the left mask has them: 0110 minus
        // 0010 gives 0100, but a bit found only on the right would be set in the result.
        return NameSpace(DefaultNameSpace,
            Block(1, $"public partial class {nameof(MaskProvider)}",
                Block(2, $"public {nameof(MaskProvider)}()", GetMaskProviderConstructorBody()),
                new ParagraphSyntax(),
                Block(2, $"public {mask} GetEmptyMaskFunc()",
                    List(3, $"return new {mask}", Line(4, "Index = -999,"), Each("Mask0{0} = 0,"))),
                new ParagraphSyntax(),
                Block(2, $"public {mask} GetPlusFunc({mask} l, {mask} r)",
                    List(3, $"return new {mask}", Each("Mask0{0} = l.Mask0{0} | r.Mask0{0},"))),
                new ParagraphSyntax(),
                Block(2, $"public {mask} GetMinusFunc({mask} l, {mask} r)",
                    List(3, $"return new {mask}", Each("Mask0{0} = l.Mask0{0} ^ r.Mask0{0},"))),
                new ParagraphSyntax(),
                EqualMask(words),
                new ParagraphSyntax(),
                GetHashCode(Tree(words.Select(word => Line(4, $"hash += ({3 * word} * mask.Mask0{word}.GetHashCode());")))),
                new ParagraphSyntax(),
                Block(2, $"public bool ContainsFunc(ref {mask} original, ref {mask} other)", Contains(words))),
            new ParagraphSyntax(),
            ZeltMaskPart(Tree(words.Skip(1).Select(word => Line(2, $"public ulong Mask0{word};"))))).ToString();

        // The formats are plain strings, not interpolated ones, so {0} survives until here. Word 2
        // turns "Mask0{0} = 0," into "Mask02 = 0,".
        TreeSyntaxNode Each(string format) => Tree(words.Select(word => Line(4, string.Format(format, word))));
    }

    /// <summary>
    /// These names are text and must match the method heads written elsewhere in this class; a
    /// mismatch shows only when the generated code is compiled.
    /// </summary>
    private static TreeSyntaxNode GetMaskProviderConstructorBody() => Tree(
        Line(3, "GetPlus = GetPlusFunc;"),
        Line(3, "GetMinus = GetMinusFunc;"),
        new ParagraphSyntax(),
        Line(3, "Empty = GetEmptyMaskFunc;"),
        Line(3, "Contains = ContainsFunc;"),
        new ParagraphSyntax(),
        Line(3, "GetMaskIsEqual = GetEqualityOfMasksFunc;"),
        Line(3, "GetMaskHashCode = GetHashCodeFunc;"));

    /// <summary>
    /// The type pattern comes first, so null or an object of another type gives false before any
    /// word is read, and otherMask is assigned for the comparisons after it.
    /// </summary>
    private static TreeSyntaxNode EqualMask(List<int> words)
    {
        var comparisons = words.Select(word => $" && mask.Mask0{word} == otherMask.Mask0{word}");
        return Block(2, $"public bool GetEqualityOfMasksFunc(ref {GetZeltMaskName()} mask, object other)",
            Line(3, $"return other is {GetZeltMaskName()} otherMask{string.Concat(comparisons)};"));
    }

    /// <summary>
    /// Overflow is expected in the sum, and unchecked lets it wrap even in a project that checks
    /// arithmetic. The weights 3, 6, 9 and so on make equal words count differently by position.
    /// </summary>
    private static TreeSyntaxNode GetHashCode(ISyntax body) =>
        Block(2, $"public int GetHashCodeFunc(ref {GetZeltMaskName()} mask)",
            Block(3, "unchecked",
                Line(4, "int hash = mask.Index;"),
                body,
                Line(4, "return hash;")));

    /// <summary>
    /// Builds one expression over several lines: word 1 opens it with return, later words add
    /// &amp;&amp;, and the last adds the semicolon, so a single word gets both ends. The result is
    /// true only if the masks share a bit in every word. That is why a component's mask also needs
    /// a bit set in the words that are not its own.
    /// </summary>
    private static TreeSyntaxNode Contains(List<int> words) => Tree(words.Select(word => Line(
        word == 1 ? 3 : 6,
        $"{(word == 1 ? "return " : "&&")}(original.Mask0{word} & other.Mask0{word}) != 0{(word == words.Count ? ";" : "")}")));

    /// <summary>The mask's words from the second on. The first one is declared with the mask itself.</summary>
    private static TreeSyntaxNode ZeltMaskPart(ISyntax body) => Tree(
        Line(0, "#pragma warning disable"),
        Block(1, $"public partial struct {GetZeltMaskName()}", body),
        Line(0, "#pragma warning enable"));
}
