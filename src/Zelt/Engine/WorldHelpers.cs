using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Called when all actors of a scene or view that <see cref="WorldHelpers"/> brought into a world have started.</summary>
public interface IStartOnScene
{
    void StartOnScene();
}

/// <remarks>The actors must not be set to start by themselves: they would end up in the default world.</remarks>
[Documentation("Helpers", "Zelt", "Brings a scene or a view into a world and starts the actors in it")]
public static class WorldHelpers
{
    private static AssetService Assets => EntityManager.GetSingleSystem<AssetService>()!;

    /// <returns>The scene's top object.</returns>
    public static Task<SceneObject> LoadLocationToWorld(this World world, SceneTemplate location) => world.LoadPrefabToWorld(location);

    /// <inheritdoc cref="LoadLocationToWorld(World, SceneTemplate)"/>
    public static async Task<SceneObject> LoadLocationToWorld(this World world, string location) =>
        await world.LoadLocationToWorld(await Assets.GetAsset<SceneTemplate>(location));

    /// <returns>The new object, where its template says.</returns>
    public static async Task<SceneObject> LoadPrefabToWorld(this World world, ObjectTemplate location)
    {
        await Assets.GetAsset(location);
        var made = Assets.GetAssetInstanceSync(location);
        world.InitGameObject(made);
        return made;
    }

    /// <inheritdoc cref="LoadPrefabToWorld(World, ObjectTemplate)"/>
    public static async Task<SceneObject> LoadPrefabToWorld(this World world, string location) =>
        await world.LoadPrefabToWorld(await Assets.GetAsset<ObjectTemplate>(location));

    public static void InitGameObject(this World world, SceneObject gameObject) => world.InitGameObjects([gameObject]);

    /// <summary>
    /// Starts the actors on all active objects. When all have started, calls their systems that are <see cref="IStartOnScene"/>.
    /// </summary>
    public static void InitGameObjects(this World world, SceneObject[] gameObjects)
    {
        var actors = new List<Actor>(16);
        foreach (var gameObject in gameObjects)
            gameObject.GetAllInTree(actors, inactiveToo: false);

        if (actors.RemoveAll(ActorExtentions.IsAlive) > 0)
            ZeltDebug.LogError("Actors on scene when we load it to World, should not be inited, remove init on start from them");

        foreach (var actor in actors)
            actor.InitWithContainer(world);

        foreach (var actor in actors)
        {
            foreach (var system in actor.Entity?.Systems ?? [])
                (system as IStartOnScene)?.StartOnScene();
        }
    }
}
