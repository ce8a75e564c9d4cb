using System.Reflection;

namespace ZeltFramework.Core.Generator;

// The records in which components are saved: those members that are marked [Field], under the numbers given there.
public sealed partial class CodeGenerator
{
    private const BindingFlags PublicMembers = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>Enters the components for <see cref="GetResolverMap"/> too, at every call behind those of the last.</summary>
    public List<(string Name, string Text)> GetSerializationResolvers()
    {
        containersSolve.AddRange(componentTypes);
        needResolver.AddRange(componentTypes.Where(type => !type.IsDefined(typeof(ZeltResolverAttribute), false)));
        return [.. needResolver.Select(type => (type.Name + Resolver + SourceExtension, GetResolver(type).ToString()))];
    }

    private static TreeSyntaxNode GetResolver(Type c)
    {
        var (record, component) = (c.Name + Resolver, Lower(c));
        var usings = Tree(new UsingSyntax("Components"), new UsingSyntax("System"));
        var (members, fill, write) = (Tree(), Tree(), Tree());

        foreach (var field in c.GetFields(PublicMembers))
        {
            var type = field.FieldType;
            if (type.IsGenericType && type.Name.Contains("List"))
            {
                if (AddMember(field, $"List<{type.GenericTypeArguments[0].Name}>"))
                    usings.Add(new UsingSyntax("System.Collections.Generic"));
            }
            else if (AddMember(field, AdaptPrimitives(type.Name)))
            {
                AddUsing(type);
            }
        }

        foreach (var property in c.GetProperties(PublicMembers))
        {
            var type = property.PropertyType;
            if (type.Name.Contains("ReactiveValue"))
                AddMember(property, type.GenericTypeArguments[0].Name, ".CurrentValue");
            else if (property.SetMethod is { IsPublic: true } && AddMember(property, AdaptPrimitives(type.Name)))
                AddUsing(type);
        }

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

        bool AddMember(MemberInfo member, string type, string value = "")
        {
            if (member.GetCustomAttribute<FieldAttribute>() is not { } mark)
                return false;

            members.Add(Lines(2, $"[Key({mark.Queue})]", $"public {type} {member.Name};"));
            fill.Add(Line(3, $"this.{member.Name} = {component}.{member.Name}{value};"));
            write.Add(Line(3, $"{component}.{member.Name}{value} = this.{member.Name};"));
            return true;
        }

        void AddUsing(Type type)
        {
            if (!string.IsNullOrEmpty(type.Namespace))
                SyntaxHelper.AddUnique(usings, new UsingSyntax(type.Namespace));
        }
    }

    /// <summary>
    /// A constructor for a record that sets its members, given as pairs of type and name. A record without any gets one that is always
    /// false, since the serializer wants a member.
    /// </summary>
    public static ISyntax DefaultConstructor(Type type, List<(string Type, string Name)> data, ISyntax fields, ISyntax constructor)
    {
        var parameters = string.Join(",", data.Select(member => $"{member.Type} {member.Name}"));
        var body = Lines(3, data.Select(member => $"this.{member.Name} = {member.Name};"));

        if (data.Count == 0)
        {
            parameters = "bool isTag";
            body = Lines(3, "IsTag = false;");
            fields.Tree!.Add(IsTagBool());
            constructor.Tree!.Add(body);
        }

        return Tree(
            Line(2, "[SerializationConstructor]"),
            Block(2, $"public {type.Name}{Resolver}({parameters})", body));
    }

    private static TreeSyntaxNode IsTagBool() => Lines(2, "[Key(0)]", "public bool IsTag;");

    private static TreeSyntaxNode GetOutToEntityVoidBody(Type c) => Lines(3, $"var local = entity.Get{c.Name}();", "Out(ref local);");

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
