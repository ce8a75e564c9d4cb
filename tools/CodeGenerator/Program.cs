using ZeltFramework.Core;
using ZeltFramework.Core.Generator;

if (args is not [{ Length: > 0 } folder])
{
    Console.Error.WriteLine("Writes the game's component, system and command types as source texts into a folder: give its path.");
    return 1;
}

var generator = new CodeGenerator();
generator.GatherAssembly();

Write("", [
    ("Documentation.cs", DocumentationAsInTheGame()),
    ("SystemBinder.cs", generator.GetSystemBinds()),
    (generator.TypesMap, generator.GenerateTypesMap()),
    (generator.ComponentsMask, generator.GenerateZeltMasks()),
    ("MaskProvider.cs", generator.GenerateMaskProvider()),
    (generator.ComponentsContext, generator.GetComponentContext()),
    (generator.EntityGenericExtentions, generator.GenerateEntityExtentions()),
    ("BluePrintsProvider.cs", generator.GetBluePrintsProvider()),
]);
Write("Resolvers", generator.GetSerializationResolvers());
Write("Resolvers", [("ResolversMap.cs", generator.GetResolverMap())]);
Write("BluePrints/Components", generator.GenerateComponentsBluePrints());
Write("BluePrints/Systems", generator.GenerateSystemsBluePrints());
Write("BluePrints/Predicates", generator.GetPredicatesBluePrints()
    .Select(item => (item.Name + CodeGenerator.BluePrint + CodeGenerator.SourceExtension, item.Text)));
return 0;

void Write(string part, IEnumerable<(string Name, string Text)> texts)
{
    var path = Directory.CreateDirectory(Path.Combine(folder, part)).FullName;
    foreach (var (name, text) in texts)
        File.WriteAllText(Path.Combine(path, name), text);
}

// The game's table of documentation has an order of its own.
static string DocumentationAsInTheGame()
{
    var names = new ZeltDocumentation().Documentations.ConvertAll(entry => entry.DataType);
    var generator = new CodeGenerator(CodeGenerator.GameTypes.OrderBy(type => names.IndexOf(type.Name)));
    generator.GatherAssembly();
    return generator.GetDocumentation();
}
