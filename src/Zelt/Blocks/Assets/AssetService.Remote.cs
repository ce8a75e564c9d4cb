using SceneEngine;

namespace Systems;

/// <param name="progress">From 0 to 1.</param>
public delegate void ProgressUpdate(float progress);

/// <summary>How many bytes have come, and how many there are.</summary>
public delegate void DownloadSizeUpdate(long downLoadedSize, long overallSize);

// Content that may have to come from elsewhere first. This game brings all of its own along, so there is never a byte to load.
public sealed partial class AssetService
{
    /// <summary>
    /// Complete when everything with this label, or else the asset with this name, is at hand. One that can't be had is logged.
    /// </summary>
    public async Task LoadRemote(string groupNameOrTag, ProgressUpdate? progress = null, DownloadSizeUpdate? downloadSizeUpdate = null)
    {
        var engine = GameEngine.Current;
        try
        {
            var group = await GetAssetsByTag<Asset>(groupNameOrTag);
            if (group.Count == 0)
                await GetAsset<Asset>(groupNameOrTag);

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

    /// <summary>The same for several names at a time, with one progress for all.</summary>
    public Task LoadRemote(IReadOnlyList<string> resources, ProgressUpdate? progress = null, DownloadSizeUpdate? downloadSizeUpdate = null)
    {
        var done = 0;
        return Task.WhenAll(resources.Select(resource =>
            LoadRemote(resource, _ => progress?.Invoke(++done / (float)resources.Count), downloadSizeUpdate)));
    }
}
