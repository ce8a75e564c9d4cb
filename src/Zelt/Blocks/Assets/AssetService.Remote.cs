using SceneEngine;

namespace Systems;

/// <param name="progress">From 0 to 1.</param>
public delegate void ProgressUpdate(float progress);

/// <summary>The number of bytes loaded so far, and of all bytes.</summary>
public delegate void DownloadSizeUpdate(long downLoadedSize, long overallSize);

// Content that may have to be downloaded first. This game is delivered with all its content, so there is never anything to load.
public sealed partial class AssetService
{
    /// <summary>
    /// Completes when all assets with this label, or else the asset with this name, are available. A failed download is only logged, but a
    /// name that does not exist throws.
    /// </summary>
    public async Task LoadRemote(string groupNameOrTag, ProgressUpdate? progress = null, DownloadSizeUpdate? downloadSizeUpdate = null)
    {
        var engine = GameEngine.Current;
        try
        {
            var group = engine.Assets.All<Asset>(groupNameOrTag);
            if (group.Count == 0)
                group = [Find<Asset>(groupNameOrTag) ?? throw Missing("", groupNameOrTag)];
            foreach (var asset in group)
                await Delivery(asset, default);

            downloadSizeUpdate?.Invoke(0, 0);
        }
        catch (IOException exception)
        {
            engine.Log.Error("Downloading error: " + exception.Message);
        }
        finally
        {
            progress?.Invoke(1);
        }
    }

    /// <summary>The same for several names at once, with one progress for all.</summary>
    public Task LoadRemote(IReadOnlyList<string> resources, ProgressUpdate? progress = null, DownloadSizeUpdate? downloadSizeUpdate = null)
    {
        var done = 0;
        return Task.WhenAll(resources.Select(resource =>
            LoadRemote(resource, _ => progress?.Invoke(++done / (float)resources.Count), downloadSizeUpdate)));
    }
}
