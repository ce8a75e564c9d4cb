using BenchmarkDotNet.Attributes;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Benchmarks;

/// <summary>The life of an actor whose view has five objects and whose template lists every component that many entities may have.</summary>
public class ActorLife
{
    private GameEngine engine = null!;
    private ActorContainer template = null!;
    private Type[] components = null!;

    [GlobalSetup]
    public void Setup()
    {
        components = [.. GeneratedTypes.All[0].Components.Select(row => row.Type).OfType<Type>()
            .Where(type => !type.IsAssignableTo(typeof(IWorldSingleComponent)))
            .Except([typeof(ActorProviderComponent), typeof(ActorContainerID)])];
        var folder = Directory.CreateTempSubdirectory("actor-");
        Write("views/Full.json", """
            { "scripts": { "Actor": {} }, "children": [
              { "name": "Body", "children": [{ "name": "Head" }, { "name": "Arm" }] }, { "name": "Shadow" } ] }
            """);
        Write("entities/Full.json", $$"""
            { "components": { {{string.Join(", ", components.Select(type => $"\"{type.Name}\": {Fields(type)}"))}} } }
            """);
        engine = new GameEngine(assets: AssetCatalogue.Load(folder.FullName, GameContent.Rules()));
        folder.Delete(recursive: true);
        engine.Log.Written += (_, text) => Console.WriteLine(text);
        template = engine.Assets.Get<ActorContainer>("Full");

        var controller = engine.Scene.Create("Controller");
        controller.Add(new GameController());
        controller.Add(new LateStartProvider());
        engine.Step();

        static string Fields(Type type) =>
            type.GetField("ViewReference") is null ? "{}" : """{ "ViewReference": "views/Full" }""";

        void Write(string path, string document)
        {
            var file = Path.Combine(folder.FullName, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, document);
        }
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        engine.Quit();
        engine.Dispose();
    }

    /// <summary>Makes the components and nothing else.</summary>
    [Benchmark(Baseline = true)]
    public int ComponentsAlone()
    {
        foreach (var type in components)
            GC.KeepAlive(Activator.CreateInstance(type));
        return components.Length;
    }

    [Benchmark]
    public void SpawnAndDestroy()
    {
        var actor = template.GetActorFromPool<Actor>().Result;
        actor.InitEntity();
        actor.ZeltDestroy();
        engine.Step();
    }
}
