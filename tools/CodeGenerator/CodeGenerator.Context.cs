/*
 * Writes two separate texts from componentTypes. GetComponentContext gives a class with one
 * property per component, switches that set or clear the property matching a component's type, and
 * extension methods that read these properties from an Entity. GenerateEntityExtentions gives add,
 * get and remove methods for Character that forward to the world found by the entity's WorldIndex.
 * Both rely on names built from the type's name, so a changed pattern must be changed at the
 * declaration and at its uses.
 */
using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core.Generator;

// Generates a property for each component that an entity can have, and extension methods of the entity.
public sealed partial class CodeGenerator
{
    public string GetComponentContext()
    {
        var namespaces = new List<string>();
        // A component in the global namespace contributes an empty string, which is filtered out
        // below because a using without a name would not compile.
        foreach (var type in componentTypes)
            namespaces.AddOrRemoveElement(type.Namespace ?? "", true);

        // Filled by AddEntityExtention through the reference and placed after the context's
        // namespace, so the extension class gets a namespace block of its own.
        var extensions = new TreeSyntaxNode();
        AddEntityExtention(extensions);

        return Tree(
            Tree(namespaces.Where(name => name != "").Select(name => new UsingSyntax(name))),
            new UsingSyntax("System", 1),
            new UsingSyntax("System.Runtime.CompilerServices", 1),
            new ParagraphSyntax(),
            NameSpace(DefaultNameSpace,
                Block(1, "public partial class ComponentContext : IDisposable",
                    Lines(2, componentTypes.Select(type => $"public {type.Name} Get{type.Name} {{ get; private set; }}")),
                    new ParagraphSyntax(),
                    SwitchOfContext("partial void Add(IComponent component)", LowerFirst),
                    new ParagraphSyntax(),
                    SwitchOfContext("partial void Remove(IComponent component)", _ => "null"),
                    new ParagraphSyntax(),
                    Block(2, "public void Dispose()", Lines(3, componentTypes.Select(type => $"Get{type.Name} = null;"))))),
            extensions).ToString();
    }

    /// <summary>
    /// The value function gives the right side of the assignment. For a component Health, Add
    /// yields "case Health health:" with "GetHealth = health;", and Remove yields "GetHealth =
    /// null;". Add therefore has to pass LowerFirst, the same function that names the pattern
    /// variable in the case label. A component of an unlisted type matches no case and changes
    /// nothing.
    /// </summary>
    private TreeSyntaxNode SwitchOfContext(string head, Func<Type, string> value) => Block(2, head,
        Block(3, "switch (component)", componentTypes.Select(type => Tree(
            Line(4, $"case {type.Name} {LowerFirst(type)}:"),
            new LeftScopeSyntax(5),
            Line(6, $"Get{type.Name} = {value(type)};"),
            new TabSpaceSyntax(6),
            new ReturnSyntax(),
            new RightScopeSyntax(5)))));

    /// <summary>
    /// Turns "HealthBar" into "healthBar". The invariant culture keeps the output the same on
    /// machines with other language settings.
    /// </summary>
    private static string LowerFirst(Type type) => char.ToLowerInvariant(type.Name[0]) + type.Name[1..];

    /// <summary>
    /// Appends to the given tree instead of returning one. The methods it writes, such as
    /// GetHealth(), are also what the generated resolver code calls on an entity, so renaming them
    /// breaks that code as well.
    /// </summary>
    private void AddEntityExtention(TreeSyntaxNode tree)
    {
        tree.Add(new ParagraphSyntax());
        tree.Add(NameSpace(DefaultNameSpace,
            Block(1, "public static class EntityComponentExtentions", Apart(componentTypes.Select(type => Tree(
                Line(2, AggressiveInline),
                Block(2, $"public static {type.Name} Get{type.Name}(this Entity entity)",
                    Line(3, $"return entity.ComponentContext.Get{type.Name};"))))))));
    }

    public string GenerateEntityExtentions()
    {
        var methods = new TreeSyntaxNode();
        // Each call appends one method to the shared tree, so the output is grouped by component,
        // in the order add, get, remove.
        foreach (var type in componentTypes)
        {
            EntityAddComponent(type, methods);
            EntityGetComponent(type, methods);
            EntityRemoveComponent(type, methods);
        }

        return Tree(
            new UsingSyntax("Components", 1),
            new UsingSyntax("System.Runtime.CompilerServices", 1),
            new ParagraphSyntax(),
            NameSpace(DefaultNameSpace,
                Line(1, "public static class EntityGenericExtentions"),
                new LeftScopeSyntax(1, true),
                methods,
                new RightScopeSyntax(1))).ToString();
    }

    private static void EntityAddComponent(Type component, TreeSyntaxNode tree) => AddMethod(tree,
        $"public static void Add{component.Name}(this Character entity, {component.Name} {Lower(component)}Component)",
        $"EntityManager.World(entity.WorldIndex).Add{component.Name}Component({Lower(component)}Component, ref entity);");

    /// <summary>
    /// The result is returned by reference, so a caller can change the component where it is
    /// stored. The receiver is "this ref", which C# allows only for value types, so Character must
    /// remain a struct.
    /// </summary>
    private static void EntityGetComponent(Type component, TreeSyntaxNode tree) => AddMethod(tree,
        $"public static ref {component.Name} Get{component.Name}(this ref Character entity)",
        $"return ref EntityManager.World(entity.WorldIndex).Get{component.Name}Component(ref entity);");

    private static void EntityRemoveComponent(Type component, TreeSyntaxNode tree) => AddMethod(tree,
        $"public static void Remove{component.Name}(this ref Character entity)",
        $"EntityManager.World(entity.WorldIndex).Remove{component.Name}Component(ref entity);");

    /// <summary>Begins with a line end: for the class's brace, or after another method for an empty line.</summary>
    private static void AddMethod(TreeSyntaxNode tree, string signature, string body)
    {
        tree.Add(new ParagraphSyntax());
        tree.Add(Line(2, AggressiveInline));
        tree.Add(Block(2, signature, Line(3, body)));
    }
}
