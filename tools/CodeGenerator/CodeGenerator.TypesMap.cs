/*
 * Writes the TypesProvider class, whose constructor fills tables between component types, indexes,
 * hashes and masks, and the ZeltFactory class that it creates last. Indexes are positions in
 * componentTypes, while the mask table counts through componentTypesByClass, so both lists must
 * hold the components in the same order for index and mask to agree. Hashes are computed by HashOf
 * during generation and written as numbers. The lists of components and systems must be complete
 * before GenerateTypesMap runs.
 */
namespace ZeltFramework.Core.Generator;

// Generates the tables of all components, and the factory that makes a component or system from its hash.
public sealed partial class CodeGenerator
{
    /// <summary>
    /// Count is one more than the number of components, so three components give 4. The mask table
    /// likewise has an extra entry, under -1, for the empty mask.
    /// </summary>
    public string GenerateTypesMap() => Tree(
        new UsingSyntax("System.Collections.Generic"),
        new UsingSyntax("Components"),
        new UsingSyntax("System", 1),
        new UsingSyntax("Systems", 1),
        NameSpace(DefaultNameSpace,
            Block(1, $"public partial class {nameof(TypesProvider)}",
                Block(2, $"public {nameof(TypesProvider)}()", Lines(3,
                    $"Count = {componentTypes.Count + 1};",
                    "MapIndexes = GetMapIndexes();",
                    "TypeToComponentIndex = GetTypeToComponentIndexes();",
                    "HashToType = GetHashToTypeDictionary();",
                    "TypeToHash = GetTypeToHash();",
                    "ZeltFactory = new ZeltFactory();")),
                GetTypeToComponentIndexes(),
                GetTypeToHash(),
                GetHashToTypeDictionary(),
                new ParagraphSyntax(),
                Block(2, "private Dictionary<int, ComponentMaskAndIndex> GetMapIndexes()",
                    List(3, "return new Dictionary<int, ComponentMaskAndIndex>",
                        Line(4, "{ -1, new ComponentMaskAndIndex {  ComponentName = \"DefaultEmpty\", ComponentsMask = ZeltMask.Empty }},"),
                        Tree(componentTypesByClass.Select((type, index) => GetComponentForTypeMap(index, ComponentsCount(), type)))))),
            GetZeltComponentFactory())).ToString();

    /// <summary>
    /// For a component Health at index 4 that implements IHealth and IComponent, this gives
    /// typeof(IHealth) and typeof(Health), both with 4. IComponent is left out because its name
    /// lacks "Health"; being common to the components, it would otherwise be a repeated key.
    /// </summary>
    private TreeSyntaxNode GetTypeToComponentIndexes() => Dictionary(
        "Type, int", nameof(GetTypeToComponentIndexes), componentTypes.SelectMany((type, index) => WithOwnInterfaces(type, index)));

    private TreeSyntaxNode GetTypeToHash() => Dictionary(
        "Type, int", nameof(GetTypeToHash), componentTypes.SelectMany(type => WithOwnInterfaces(type, HashOf(type))));

    /// <summary>
    /// Interfaces are left out here: they share their component's hash, which must be a unique key,
    /// and the hash has to lead to the class.
    /// </summary>
    private TreeSyntaxNode GetHashToTypeDictionary() => Dictionary(
        "int, Type", nameof(GetHashToTypeDictionary), componentTypes.Select(type => $"{{ {HashOf(type)}, typeof({type.Name})}},"));

    /// <summary>
    /// The initializer calls Add for each entry, so a duplicate key is not a compile error but an
    /// exception when the generated constructor runs.
    /// </summary>
    private static TreeSyntaxNode Dictionary(string types, string method, IEnumerable<string> entries) => Tree(
        new ParagraphSyntax(),
        Block(2, $"private Dictionary<{types}> {method}()",
            List(3, $"return new Dictionary<{types}>()", Lines(4, entries))));

    /// <summary>Entries for a component and for its interfaces whose names contain its own: these stand for the component.</summary>
    private static IEnumerable<string> WithOwnInterfaces(Type type, int value) => type.GetInterfaces()
        .Where(item => item.Name.Contains(type.Name))
        .Append(type)
        .Select(item => $"{{ typeof({item.Name}), {value} }},");

    /// <summary>
    /// Of two words, index 62 fills the first: 62 + 2 reaches 64, so the rest, 62 - 61 = 1, takes
    /// bit 3 of the second, and Mask01 gets bit 0. The last line is a plain string, so its two
    /// braces are both written: one closes the ComponentMaskAndIndex, the other the entry.
    /// </summary>
    private TreeSyntaxNode GetComponentForTypeMap(int index, int fieldCount, Type c) => Tree(
        new ParagraphSyntax(),
        Line(3, $"{{ {HashOf(c)}, new ComponentMaskAndIndex {{ComponentName = \"{c.Name}\", ComponentsMask = new {GetZeltMaskName()}"),
        new LeftScopeSyntax(4),
        MaskValues(index, fieldCount),
        new RightScopeSyntax(4),
        Line(3, "}},"));

    /// <summary>
    /// The constructor stores both functions in delegates, so their names in the text must match
    /// the heads passed to Factory.
    /// </summary>
    private TreeSyntaxNode GetZeltComponentFactory() => Tree(
        new ParagraphSyntax(),
        Block(1, "public partial class ZeltFactory",
            Block(2, "public ZeltFactory()", Lines(3,
                "getComponentFromFactoryByHash = GetComponentFromFactoryFunc;",
                "getSystemFromFactoryByHash = GetSystemFromFactoryFunc;")),
            new ParagraphSyntax(),
            Factory("private IComponent GetComponentFromFactoryFunc(int hashCodeType)", GetComponentsByHashCode()),
            new ParagraphSyntax(),
            Factory("private ISystem GetSystemFromFactoryFunc(int hashCodeType)", GetSystemsByHashCode())));

    /// <summary>
    /// A hash without a case leaves the switch and returns null, so callers of the factory have to
    /// expect that.
    /// </summary>
    private static TreeSyntaxNode Factory(string head, ISyntax cases) => Block(2, head,
        Block(3, "switch (hashCodeType)", cases),
        new ParagraphSyntax(),
        Line(3, "return default;"));

    private TreeSyntaxNode GetComponentsByHashCode() => Cases(componentTypes);

    private TreeSyntaxNode GetSystemsByHashCode() => Cases(systems);

    /// <summary>
    /// Each call of the generated code makes a new object, so the listed types need an accessible
    /// parameterless constructor. Equal hashes within one list would give duplicate case labels,
    /// but a component and a system may share one, as each list has its own switch.
    /// </summary>
    private static TreeSyntaxNode Cases(List<Type> types) => Tree(Apart(types.Select(type => Tree(
        Line(4, $"case {HashOf(type)}:"),
        Line(5, $"return new {type.Name}();")))));
}
