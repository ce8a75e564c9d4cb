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
    public async Task<T> GetAsset<T>(string resourceName, ProgressUpdate? progress = null, CancellationToken cancellationToken = default)
        where T : Asset => await GetAsset(GetAssetSync<T>(resourceName), progress, cancellationToken);

    /// <summary>The same asset as soon as it may be used.</summary>
    public async Task<T> GetAsset<T>(T assetReference, ProgressUpdate? progress = null, CancellationToken cancellationToken = default)
        where T : Asset
    {
        await Arrival(assetReference, cancellationToken);
        progress?.Invoke(1);
        return assetReference;
    }

    /// <summary>For names that need not mean anything.</summary>
    public async Task<(bool IsFound, T? Asset)> TryGetAsset<T>(
        string resourceName, ProgressUpdate? progress = null, CancellationToken cancellationToken = default) where T : Asset =>
        GameEngine.Current.Assets.Find<T>(resourceName) is { } asset
            ? (true, await GetAsset(asset, progress, cancellationToken))
            : (false, null);

    public T GetAssetSync<T>(string resourceName) where T : Asset => GameEngine.Current.Assets.Find<T>(resourceName)
        ?? throw new InvalidOperationException("[AssetService] we dont have addressable for " + resourceName);

    /// <summary>Every T with that label, in a stable order.</summary>
    public async Task<IReadOnlyList<T>> GetAssetsByTag<T>(string label) where T : Asset
    {
        var assets = GameEngine.Current.Assets.All<T>(label);
        foreach (var asset in assets)
            await Arrival(asset);
        return assets;
    }

    /// <summary>Complete when every T with one of these names or labels may be used. Those that nothing has are passed over.</summary>
    public Task WarmUpAssets<T>(IReadOnlyList<string> resources, ProgressUpdate? progress = null) where T : Asset
    {
        var catalogue = GameEngine.Current.Assets;
        var assets = resources.SelectMany(key => catalogue.Find<T>(key) is { } named ? [named] : catalogue.All<T>(key)).Distinct().ToArray();
        var done = 0;
        return Task.WhenAll(assets.Select(asset => GetAsset(asset, _ => progress?.Invoke(++done / (float)assets.Length))));
    }

    /// <inheritdoc cref="WarmUpAssets{T}(IReadOnlyList{string}, ProgressUpdate?)"/>
    public Task WarmUpAssets<T>(string bundleNameOrTag, ProgressUpdate? progress = null) where T : Asset =>
        WarmUpAssets<T>([bundleNameOrTag], progress);

    /// <summary>Complete as soon as the asset may be used.</summary>
    public Task Arrival(Asset asset, CancellationToken cancellationToken = default) => Delivery(asset, cancellationToken);
}
