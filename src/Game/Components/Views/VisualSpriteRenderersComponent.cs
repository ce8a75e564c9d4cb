using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The pictures of the entity's view that can go before the view itself does.</summary>
public sealed class VisualSpriteRenderersComponent : BaseComponent, IHaveActor, IInitAfterView, IDisposable
{
    [NonSerialized] public VisualSpriteRendererMonoComponent[] Renderers = [];

    public Actor? Actor { get; set; }

    public override void Init() => Actor!.TryGetComponents(out Renderers);

    /// <summary>A view that comes from the pool may have been hidden by its last entity.</summary>
    public void InitAfterView()
    {
        Init();
        Show(true);
    }

    public void Reset() => Renderers = [];

    public void Dispose() => Reset();

    public void Show(bool show)
    {
        foreach (var renderer in Renderers)
            renderer.SpriteRenderer.Enabled = show;
    }
}
