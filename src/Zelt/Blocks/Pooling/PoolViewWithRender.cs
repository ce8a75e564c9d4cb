using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Poolable", "A pooled view that is hidden by switching off its renderers alone, so that its scripts go on running")]
public sealed class PoolViewWithRender : Script
{
    private readonly List<Renderer> renderers = [];

    /// <summary>The template from which the view was made.</summary>
    public ObjectTemplate AssetReference => Host.Get<PooledObject>()?.Pool.Template
        ?? throw new InvalidOperationException("this go doesnt have asset reference " + Host.Name);

    /// <summary>Whether the view was released and is waiting to be used again.</summary>
    internal bool IsIdle { get; set; }

    public void EnableRenderers() => SetRenderers(true);

    public void DisableRenderers() => SetRenderers(false);

    protected override void Awake() => Host.GetAllInTree(renderers, inactiveToo: false);

    private void SetRenderers(bool enabled)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = enabled;
    }
}
