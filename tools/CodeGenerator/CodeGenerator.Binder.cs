/*
 * Writes a method body that tests a system against the interface of each listed command and
 * registers it where the test holds. Global commands come first, from globalSystemBind, then local
 * ones, from localSystemBind. Both lists must be filled before GetSystemBinds is called.
 */
namespace ZeltFramework.Core.Generator;

// Generates the method that subscribes a system to its commands.
public sealed partial class CodeGenerator
{
    public string GetSystemBinds() => Tree(
        new UsingSyntax("Commands", 1),
        NameSpace("ZeltFramework.Core",
            Block(1, "public partial class RegisterService",
                Block(2, "partial void BindSystem(ISystem system)",
                    GetGlobalBindings(),
                    GetLocalBindings())))).ToString();

    /// <summary>
    /// The command's name is part of the pattern variable because the tests share one method body,
    /// where a repeated name would not compile.
    /// </summary>
    public ISyntax GetGlobalBindings() => Tree(Apart(globalSystemBind.Select(type => Tree(
        Line(3, $"if (system is IReactGlobalCommand<{type.Name}> {type.Name}GlobalCommandsReact)"),
        Line(4, $"system.Owner.World.AddGlobalReactCommand<{type.Name}>(system, {type.Name}GlobalCommandsReact.CommandGlobalReact);")))));

    public ISyntax GetLocalBindings() => Tree(localSystemBind.Select(type => Tree(
        new ParagraphSyntax(),
        Line(3, $"if (system is IReactCommand<{type.Name}> {type.Name}CommandsReact)"),
        Line(4, $"system.Owner.EntityCommandService.AddListener<{type.Name}>(system, {type.Name}CommandsReact.CommandReact);"))));
}
