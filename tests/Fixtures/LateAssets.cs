using SceneEngine;
using Systems;

namespace Tests;

/// <summary>Lets single assets come late or never, as if they were still loading.</summary>
public static class LateAssets
{
    /// <summary>From now on the asset can't be had for this many frames: requests for it wait until then.</summary>
    public static void HoldBack(this AssetService service, Asset asset, int frames)
    {
        var engine = GameEngine.Current;
        var arrival = engine.Clock.Frame + frames;
        Deliver(service, asset, stop =>
            engine.Clock.Frame >= arrival ? Task.CompletedTask : engine.MainThread.Until(() => engine.Clock.Frame >= arrival, stop));
    }

    /// <summary>From now on requests for the asset fail.</summary>
    public static void Lose(this AssetService service, Asset asset) =>
        Deliver(service, asset, _ => Task.FromException(new IOException($"{asset} is lost")));

    private static void Deliver(AssetService service, Asset asset, Func<CancellationToken, Task> delivery)
    {
        var others = service.Delivery;
        service.Delivery = (asked, stop) => asked == asset ? delivery(stop) : others(asked, stop);
    }
}
