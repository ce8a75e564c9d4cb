using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Poolable", "A view that its user hides and shows by its renderers alone, while its scripts go on")]
public sealed class PoolViewWithRender : Script
{
    private readonly List<Renderer> renderers = [];

    public void EnableRenderers() => SetRenderers(true);

    public void DisableRenderers() => SetRenderers(false);

    protected override void Awake() => Host.GetAllInTree(renderers, inactiveToo: false);

    private void SetRenderers(bool enabled)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = enabled;
    }
}
