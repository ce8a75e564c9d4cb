using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Hands out assets and makes scene objects from templates. All content is loaded when the game starts, so each task is complete when
/// the caller gets it, unless <see cref="Delivery"/> says otherwise.
/// </summary>
public sealed partial class AssetService : BaseSystem
{
    /// <summary>Complete when the asset is there, failed when it cannot be had. Nobody but tests has one come late.</summary>
    public Func<Asset, CancellationToken, Task> Delivery { get; set; } = static (_, _) => Task.CompletedTask;

    public override void InitSystem()
    {
    }

    /// <summary>The asset with this address or name. The name may come from a saved game.</summary>
    public async Task<T> GetAsset<T>(string resourceName, CancellationToken cancellationToken = default) where T : Asset
    {
        var asset = GameEngine.Current.Assets.Find<T>(resourceName)
            ?? throw new InvalidOperationException("[AssetService] we dont have addressable for " + resourceName);
        await Arrival(asset, cancellationToken);
        return asset;
    }

    /// <summary>Every T with that label, in a stable order.</summary>
    public async Task<IReadOnlyList<T>> GetAssets<T>(string label) where T : Asset
    {
        var assets = GameEngine.Current.Assets.All<T>(label);
        foreach (var asset in assets)
            await Arrival(asset);
        return assets;
    }

    /// <summary>A new object at that place of the world.</summary>
    public async Task<SceneObject> GetAssetInstance(ObjectTemplate template, Vector3 pos = default, Quaternion rotation = default,
        SceneObject? parent = null, CancellationToken cancellationToken = default)
    {
        await Arrival(template, cancellationToken);
        if (parent is { Exists: false })
            throw new InvalidOperationException($"{template} came too late: its parent {parent} is gone");

        return template.Instantiate(GameEngine.Current, pos, rotation, parent);
    }

    /// <summary>Complete as soon as the asset may be used.</summary>
    public Task Arrival(Asset asset, CancellationToken cancellationToken = default) => Delivery(asset, cancellationToken);
}
