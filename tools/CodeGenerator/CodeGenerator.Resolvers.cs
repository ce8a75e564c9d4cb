/*
 * Writes a MessagePack struct for each component that has no ZeltResolverAttribute. GetResolver
 * goes through the marked public fields and properties, and for each one AddMember extends three
 * trees together: the declarations, the copying in In and the copying back in Out. The trees are
 * then set into one template, with the component's own hooks around the copying. The structs are
 * named type name plus Resolver, the name by which GetResolverMap refers to them.
 */
using System.Reflection;

namespace ZeltFramework.Core.Generator;

// Generates the records in which components are saved: the members that are marked [Field], each under the key that [Field] gives.
public sealed partial class CodeGenerator
{
    /// <summary>
    /// Private and static members are not found, even if they are marked.
    /// </summary>
    private const BindingFlags PublicMembers = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>Also adds all components to those that <see cref="GetResolverMap"/> describes; a second call adds them again.</summary>
    public List<(string Name, string Text)> GetSerializationResolvers()
    {
        containersSolve.AddRange(componentTypes);
        // A component with the attribute gets no generated record but is still in containersSolve,
        // so the map expects a record with the usual name to exist for it.
        needResolver.AddRange(componentTypes.Where(type => !type.IsDefined(typeof(ZeltResolverAttribute), false)));
        return [.. needResolver.Select(type => (type.Name + Resolver + SourceExtension, GetResolver(type).ToString()))];
    }

    private static TreeSyntaxNode GetResolver(Type c)
    {
        var (record, component) = (c.Name + Resolver, Lower(c));
        var usings = Tree(new UsingSyntax("Components"), new UsingSyntax("System"));
        var (members, fill, write) = (Tree(), Tree(), Tree());

        foreach (var field in c.GetFields(PublicMembers).Where(IsSaved))
        {
            // The test goes by name, and the member is declared as List of the first type
            // argument. That argument keeps its runtime name, so a list of int becomes
            // List<Int32>, which compiles through the using for System.
            if (field.FieldType is { IsGenericType: true } type && type.Name.Contains("List"))
            {
                AddMember(field, $"List<{type.GenericTypeArguments[0].Name}>");
                usings.Add(new UsingSyntax("System.Collections.Generic"));
            }
            else
            {
                AddPlainMember(field, field.FieldType);
            }
        }

        foreach (var property in c.GetProperties(PublicMembers).Where(IsSaved))
        {
            // A ReactiveValue property is saved as its bare inner value and restored by assigning
            // CurrentValue, so the property itself needs no setter. This case must therefore come
            // before the setter test. Other properties without a public setter are left out, since
            // Out could not assign them.
            if (property.PropertyType.Name.Contains("ReactiveValue"))
                AddMember(property, property.PropertyType.GenericTypeArguments[0].Name, ".CurrentValue");
            else if (property.SetMethod is { IsPublic: true })
                AddPlainMember(property, property.PropertyType);
        }

        // BeforeSync runs before the members are read and AfterSync once all are written, so a
        // component can prepare its data and rebuild what depends on it. The record is a struct
        // and In returns a copy of it, so callers must keep the returned value.
        return Tree(
            usings,
            new UsingSyntax("MessagePack", 1),
            NameSpace("ZeltFramework.Core",
                Line(1, "[MessagePackObject, Serializable]"),
                Block(1, $"public struct {record} : IResolver<{c.Name}>, IData",
                    members,
                    new ParagraphSyntax(),
                    Block(2, $"public {record} In(ref {c.Name} {component})",
                        Lines(3, c.IsAssignableTo(typeof(IBeforeSerializationComponent)) ? [$"{component}.BeforeSync();"] : []),
                        fill,
                        Line(3, "return this;")),
                    Block(2, $"public void Out(ref {nameof(Entity)} entity)", GetOutToEntityVoidBody(c)),
                    Block(2, $"public void Out(ref {c.Name} {component})",
                        write,
                        Lines(3, c.IsAssignableTo(typeof(IAfterSerializationComponent)) ? [$"{component}.AfterSync();"] : [])))));

        void AddPlainMember(MemberInfo member, Type type)
        {
            // The type is written without its namespace, hence the using added below; a type in
            // the global namespace needs none.
            AddMember(member, AdaptPrimitives(type.Name));
            if (!string.IsNullOrEmpty(type.Namespace))
                SyntaxHelper.AddUnique(usings, new UsingSyntax(type.Namespace));
        }

        void AddMember(MemberInfo member, string type, string value = "")
        {
            // For an int field Hp whose Queue is 3 this declares "[Key(3)]" and "public int Hp;".
            // Queue values must differ among all saved members of a component, base members
            // included, and changing one breaks the reading of older data.
            members.Add(Lines(2, $"[Key({member.GetCustomAttribute<FieldAttribute>()!.Queue})]", $"public {type} {member.Name};"));
            fill.Add(Line(3, $"this.{member.Name} = {component}.{member.Name}{value};"));
            write.Add(Line(3, $"{component}.{member.Name}{value} = this.{member.Name};"));
        }
    }

    /// <summary>
    /// Both this test and GetCustomAttribute in AddMember also consider overridden base properties,
    /// so the attribute is found there whenever this returns true.
    /// </summary>
    private static bool IsSaved(MemberInfo member) => member.IsDefined(typeof(FieldAttribute));

    /// <summary>
    /// A constructor for a record that sets its members, given as pairs of type and name. A record without any gets one that is always
    /// false, since the serializer wants a member.
    /// </summary>
    public static ISyntax DefaultConstructor(Type type, List<(string Type, string Name)> data, ISyntax fields, ISyntax constructor)
    {
        // The pairs (int, Hp) and (float, Speed) give "int Hp,float Speed", and the body assigns
        // each parameter to the member of the same name.
        var parameters = string.Join(",", data.Select(member => $"{member.Type} {member.Name}"));
        var body = Lines(3, data.Select(member => $"this.{member.Name} = {member.Name};"));

        if (data.Count == 0)
        {
            parameters = "bool isTag";
            body = Lines(3, "IsTag = false;");
            // Changes the trees that the caller passed in, so in this case both need a Tree that
            // is not null. The key 0 is free because the record has no other member.
            fields.Tree!.Add(IsTagBool());
            constructor.Tree!.Add(body);
        }

        return Tree(
            Line(2, "[SerializationConstructor]"),
            Block(2, $"public {type.Name}{Resolver}({parameters})", body));
    }

    private static TreeSyntaxNode IsTagBool() => Lines(2, "[Key(0)]", "public bool IsTag;");

    /// <summary>
    /// A method's result cannot be passed by ref, so the component goes into a local first; the
    /// overload for the component then does the copying.
    /// </summary>
    private static TreeSyntaxNode GetOutToEntityVoidBody(Type c) => Lines(3, $"var local = entity.Get{c.Name}();", "Out(ref local);");

    /// <summary>
    /// Names without an entry, such as UInt32, pass unchanged and remain valid through the using
    /// for the type's namespace.
    /// </summary>
    private static string AdaptPrimitives(string name) => name switch
    {
        "Int32" => "int",
        "Single" => "float",
        "Boolean" => "bool",
        "String" => "string",
        "Int64" => "long",
        "Byte" => "byte",
        "Double" => "double",
        _ => name,
    };
}
