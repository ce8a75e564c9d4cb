/*
 * Writes the class that turns components into containers and back, choosing the record type by the
 * component's hash. Packing creates a record, fills it with In and wraps it; loading deserializes
 * the record from the container's Data and copies it with Out into an entity's component or a new
 * one. The switches are built from containersSolve, which GetSerializationResolvers extends, so
 * that method has to run before GetResolverMap. The record and its In and Out methods must keep
 * the names and signatures that GetResolver writes.
 */
namespace ZeltFramework.Core.Generator;

// Generates the map between the components' hashes and their records.
public sealed partial class CodeGenerator
{
    public string GetResolverMap() => Tree(
        new UsingSyntax("Components"),
        new UsingSyntax("ZeltFramework.Core"),
        new UsingSyntax("MessagePack", 1),
        GetUnionResolvers(),
        new ParagraphSyntax(),
        NameSpace("ZeltFramework.Core",
            Block(1, "public partial class ResolversMap",
                ResolverMapConstructor(),
                new ParagraphSyntax(),
                LoadDataFromContainerSwitch(),
                new ParagraphSyntax(),
                GetContainerForComponentFuncProvider(),
                new ParagraphSyntax(),
                ProcessComponents(),
                new ParagraphSyntax(),
                GetComponentFromContainerFuncRealisation(),
                new ParagraphSyntax(),
                ProcessResolverContainerRealisation()))).ToString();

    /// <summary>
    /// The number is the type's position in containersSolve, starting at 0. MessagePack stores it
    /// when a value is serialized as IData, so reordering the list changes how such older data is
    /// read.
    /// </summary>
    private TreeSyntaxNode GetUnionResolvers() => Lines(0, [
        .. containersSolve.Select((type, number) => $"[Union({number}, typeof({type.Name}{Resolver}))]"),
        "public partial interface IData { }",
    ]);

    private static TreeSyntaxNode ResolverMapConstructor() => Block(2, "public ResolversMap()", Lines(3,
        "GetComponentContainerFunc = GetContainerForComponentFuncProvider;",
        "ProcessResolverContainer = ProcessResolverContainerRealisation;",
        "GetComponentFromContainer = GetComponentFromContainerFuncRealisation;",
        "InitPartialCommandResolvers();"));

    /// <summary>
    /// Containers whose Type is not 0 pass through the generated switch without effect.
    /// </summary>
    private TreeSyntaxNode LoadDataFromContainerSwitch() =>
        Block(2, $"partial void LoadDataFromContainerSwitch({ResolverContainer} dataContainerForResolving, int worldIndex)",
            Block(3, "switch (dataContainerForResolving.Type)",
                Line(4, "case 0:"),
                Line(5, "ProcessComponents(ref dataContainerForResolving, worldIndex);"),
                Line(5, "break;")));

    /// <summary>
    /// In takes its argument by ref, so the component is first put into a local variable of its own
    /// type. In returns the filled record, and that result is what gets packed. A hash without a
    /// case falls out of the switch to the default container.
    /// </summary>
    private TreeSyntaxNode GetContainerForComponentFuncProvider() =>
        Block(2, $"private {ResolverContainer} GetContainerForComponentFuncProvider<T>(T component) where T: IComponent",
            SwitchByHash("component.GetTypeHashCode", type => Lines(5,
                $"var {Lower(type)}resolver = component as {type.Name};",
                $"var {type.Name}Data = new {type.Name}{Resolver}().In(ref {Lower(type)}resolver);",
                $"return PackComponentToContainer(component, {type.Name}Data);")),
            Line(3, "return default;"));

    /// <summary>
    /// If no entity has the container's EntityGuid, the deserialized record is simply dropped.
    /// Otherwise Out writes into the object that the entity holds: components are classes, as the
    /// "as" cast in the packing method requires, so nothing has to be stored back.
    /// </summary>
    private TreeSyntaxNode ProcessComponents() =>
        Block(2, $"private void ProcessComponents(ref {ResolverContainer} dataContainerForResolving, int worldIndex)",
            SwitchByHash("dataContainerForResolving.TypeHashCode", type => Tree(
                ReadRecord(type, "resolver", "dataContainerForResolving"),
                Block(5, $"if (EntityManager.TryGetEntityByID(dataContainerForResolving.EntityGuid, out var entityOf{type.Name}))",
                    Line(6, $"var {type.Name}component = ({type.Name})entityOf{type.Name}.Get{type.Name}();"),
                    Line(6, $"{type.Name}resolver.Out(ref {type.Name}component);")),
                Line(5, "break;"))));

    /// <summary>
    /// Starts from a new component, so its type needs a parameterless constructor, and members that
    /// are not saved keep the values which that constructor gives them. An unknown hash returns
    /// null.
    /// </summary>
    private TreeSyntaxNode GetComponentFromContainerFuncRealisation() =>
        Block(2, $"private IComponent GetComponentFromContainerFuncRealisation({ResolverContainer} resolverDataContainer)",
            SwitchByHash("resolverDataContainer.TypeHashCode", type => Tree(
                Line(5, $"var {type.Name}new = new {type.Name}();"),
                ReadRecord(type, "data", "resolverDataContainer"),
                Line(5, $"{type.Name}data.Out(ref {type.Name}new);"),
                Line(5, $"return {type.Name}new;"))),
            Line(4, "return default;"));

    /// <summary>
    /// Does the same copying as ProcessComponents, but into the entity that the caller passes, so
    /// no lookup by EntityGuid takes place.
    /// </summary>
    private TreeSyntaxNode ProcessResolverContainerRealisation() =>
        Block(2, $"private void ProcessResolverContainerRealisation(ref {ResolverContainer} dataContainerForResolving, ref Entity entity)",
            SwitchByHash("dataContainerForResolving.TypeHashCode", type => Tree(
                ReadRecord(type, "resolver", "dataContainerForResolving"),
                Line(5, $"var {type.Name}component = ({type.Name})entity.Get{type.Name}();"),
                Line(5, $"{type.Name}resolver.Out(ref {type.Name}component);"),
                Line(5, "break;"))));

    /// <summary>
    /// All sections of a C# switch share one scope, which is why the bodies put the type's name
    /// into their variables. The hashes become case labels, so a repeated type or two types with
    /// equal hashes would stop the generated code from compiling.
    /// </summary>
    private TreeSyntaxNode SwitchByHash(string value, Func<Type, ISyntax> body) => Block(3, $"switch ({value})",
        containersSolve.Select(type => Tree(Line(4, $"case {HashOf(type)}:"), body(type))));

    /// <summary>
    /// The variable argument is only the end of the name: type Health with "data" declares
    /// Healthdata, which the caller has to use in the lines that follow.
    /// </summary>
    private static TabSimpleSyntax ReadRecord(Type type, string variable, string container) =>
        Line(5, $"var {type.Name}{variable} = MessagePackSerializer.Deserialize<{type.Name}{Resolver}>({container}.Data);");
}
