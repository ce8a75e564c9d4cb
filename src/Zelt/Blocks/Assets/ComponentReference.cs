using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace Helpers;

/// <summary>
/// A template with a T on its top object, for code that needs the T. Components store the template
/// itself, marked with <see cref="CarryingAttribute"/>.
/// </summary>
public readonly struct ComponentReference<T>(ObjectTemplate template) where T : class
{
    private static AssetService Assets => EntityManager.GetSingleSystem<AssetService>()!;

    public static bool ValidateAsset(Asset? obj) => obj is ObjectTemplate template && template.Carries(typeof(T));

    /// <inheritdoc cref="AssetService.GetComponentFromAsset"/>
    public async Task<T?> LoadAssetAsync() => AssetService.ModelOf(await Assets.Load(template)).Get<T>();

    /// <summary>Creates an object at this place in the world and returns its T.</summary>
    public async Task<T?> InstantiateAsync(Vector3 position, Quaternion rotation, SceneObject? parent = null) =>
        (await Assets.GetAssetInstance(template, position, rotation, parent)).Get<T>();

    /// <summary>Creates an object where its template says and returns its T.</summary>
    /// <param name="instantiateInWorldSpace">Whether that place counts from the world's origin instead of from the parent.</param>
    public async Task<T?> InstantiateAsync(SceneObject? parent = null, bool instantiateInWorldSpace = false)
    {
        var loaded = await Assets.Load(template);
        AssetService.CheckParent(template, parent);
        var made = AssetService.Make(loaded, instantiateInWorldSpace ? null : parent);
        made.SetParent(parent);
        return made.Get<T>();
    }

    /// <summary>Destroys the object that the script is on.</summary>
    public void ReleaseInstance(T? instance) => Assets.Release((instance as Script)?.Host);
}
