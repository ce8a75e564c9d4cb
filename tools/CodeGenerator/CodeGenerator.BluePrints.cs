/*
 * Writes one class per component, system and predicate that closes a generic blueprint base over
 * that type, and a provider whose constructor maps component and system types to those classes.
 * The provider and the classes form the name separately, as type name plus BluePrint, so both must
 * change together or the provider refers to classes that do not exist. Components and systems come
 * from lists that must be filled first, while predicates are looked up during the call.
 */
namespace ZeltFramework.Core.Generator;

// Generates the blueprints by which templates hold components, systems and predicates.
public sealed partial class CodeGenerator
{
    public string GetBluePrintsProvider() => Tree(
        new UsingSyntax("Components"),
        new UsingSyntax("System"),
        new UsingSyntax("Systems"),
        new UsingSyntax("System.Collections.Generic", 1),
        NameSpace("ZeltFramework.Engine",
            Block(1, "public partial class BluePrintsProvider",
                Block(2, "public BluePrintsProvider()",
                    GetComponentsBluePrintsDictionary(),
                    new ParagraphSyntax(),
                    GetSystemsBluePrintsDictionary())))).ToString();

    /// <summary>
    /// The file name repeats the class name that GetComponentBluePrint writes, with SourceExtension
    /// added.
    /// </summary>
    public List<(string Name, string Text)> GenerateComponentsBluePrints() =>
        [.. componentTypes.Select(type => (type.Name + BluePrint + SourceExtension, GetComponentBluePrint(type)))];

    public List<(string Name, string Text)> GenerateSystemsBluePrints() =>
        [.. systems.Select(type => (type.Name + BluePrint + SourceExtension, GetSystemBluePrint(type)))];

    /// <summary>Paired with the names of the predicates, not of files.</summary>
    public List<(string Name, string Text)> GetPredicatesBluePrints() =>
        [.. Find<IPredicate>(type => type is { IsGenericType: false, IsAbstract: false }).Select(GetPredicatesBluePrint)];

    private TreeSyntaxNode GetComponentsBluePrintsDictionary() => BluePrintsDictionary("Components", componentTypes);

    private TreeSyntaxNode GetSystemsBluePrintsDictionary() => BluePrintsDictionary("Systems", systems);

    /// <summary>
    /// Doubled braces in the interpolated string come out as single ones, so an entry is a key and
    /// value pair of the initializer. Types are written by short name, so they must be reachable
    /// through the usings of GetBluePrintsProvider.
    /// </summary>
    private static TreeSyntaxNode BluePrintsDictionary(string name, List<Type> types) => List(2, $"{name} = new Dictionary<Type, Type>",
        Lines(3, types.Select(type => $" {{ typeof({type.Name}), typeof({type.Name}{BluePrint}) }},")));

    private static string GetComponentBluePrint(Type type) => Tree(
        new UsingSyntax("Components"),
        new UsingSyntax("System"),
        new UsingSyntax("System.Collections.Generic", 1),
        NameSpace("ZeltFramework.Engine",
            Block(1, $"public class {type.Name}{BluePrint} : ComponentBluePrintContainer<{type.Name}>"))).ToString();

    private static string GetSystemBluePrint(Type type) => Tree(
        new UsingSyntax("Systems", 1),
        NameSpace("ZeltFramework.Engine",
            Block(1, $"public class {type.Name}{BluePrint} : SystemBluePrint<{type.Name}>"))).ToString();

    /// <summary>
    /// The class stands outside any namespace, which is why it needs a using for
    /// ZeltFramework.Engine, where the component and system blueprints are declared directly. The
    /// bare type name is returned, so a caller that wants a file name has to build it.
    /// </summary>
    private static (string Name, string Text) GetPredicatesBluePrint(Type type)
    {
        var name = type.Name + BluePrint;
        // The text has no line end, so the attribute lands on the same line as the class it marks.
        var menu = $"[AssetMenu(FileName = \"{name}\", MenuName = \"BluePrints/Predicates/{type.Name}\")]";

        return (type.Name, Tree(
            new UsingSyntax("ZeltFramework.Engine"),
            new UsingSyntax("Predicates"),
            new UsingSyntax("SceneEngine", 1),
            new SimpleSyntax($"{menu}public class {name} : PredicateBluePrintContainer<{type.Name}>"),
            new LeftScopeSyntax(),
            new RightScopeSyntax()).ToString());
    }
}
