using System.Collections.Generic;
using System.Linq;
using Generators.Reading;
using Microsoft.CodeAnalysis;

namespace Generators.Writing;

/// <summary>Generates the class that binds a system, with plain assignments and calls in the order of the system's declarations.</summary>
internal static class BinderWriter
{
    public static string NameOf(TypeName system) => $"{system.Name}BindContainerForSys";

    public static void Write(SourceProductionContext output, TypeModel system)
    {
        // The members are set before subscribing: setting them can add components whose start sends
        // commands, and the system must not get commands while members are missing.
        var bind = system.Members.Select(Fill).Concat(system.Reactions.Select(Subscribe)).ToList();
        var unbind = system.Reactions.Select(Unsubscribe).Concat(system.Members.Select(Empty)).ToList();
        var accessors = system.Members.Select(member => member.Path.Accessor).Where(accessor => accessor != "");

        output.AddFile(system.Name.File("Binder"), $$"""
            using System.Runtime.CompilerServices;

            namespace ZeltFramework.Core;

            {{system.Name.Access}} sealed class {{NameOf(system.Name)}} : ISystemSetter
            {
                public void BindSystem(ISystem system)
                {
                    {{Body(system, bind)}}
                }

                public void UnBindSystem(ISystem system)
                {
                    {{Body(system, unbind)}}
                }
            {{string.Concat(accessors.Select(accessor => $"\n{accessor}\n"))}}}
            """);
    }

    private static string Body(TypeModel system, List<string> statements) =>
        statements.Count == 0 ? "" : statements
            .Prepend("var world = owner.World;")
            .Prepend("var owner = system.Owner;")
            .Prepend($"var bound = ({system.Name.FullName})system;")
            .Indented(2);

    private static string Subscribe(Reaction reaction) => reaction.Kind switch
    {
        ReactionKind.Global => $"world.AddGlobalReactCommand<{reaction.Types}>(bound, bound);",
        ReactionKind.Local => $"LocalCommandListener<{reaction.Types}>.AddListener(world.Index, bound);",
        _ => $"world.AddRequestProvider<{reaction.Types}>(bound);",
    };

    private static string Unsubscribe(Reaction reaction) => reaction.Kind switch
    {
        ReactionKind.Global => $"world.RemoveGlobalReactCommand<{reaction.Types}>(bound);",
        ReactionKind.Local => $"LocalCommandListener<{reaction.Types}>.RemoveListener(world.Index, bound);",
        _ => $"world.RemoveRequestProvider<{reaction.Types}>(bound);",
    };

    private static string Fill(MarkedMember member) => Set(member, member.Source switch
    {
        Source.OwnersComponent => $"owner.GetOrAddComponent<{member.Type}>()",
        Source.SingleComponent => $"world.GetSingleComponent<{member.Type}>()",
        _ => $"world.GetSingleSystem<{member.Type}>()",
    });

    private static string Empty(MarkedMember member) => Set(member, "null");

    private static string Set(MarkedMember member, string value) => string.Format(member.Path.Write, "bound", value) + ";";
}
