using SceneEngine;

namespace Components;

public sealed class Collider2DComponent : BaseProviderComponent<Collider2D>
{
    public Collider2D Collider2D => Get;

    public override void Init() => SetGet();

    /// <summary>A view that comes from the pool may have been switched off by its last entity.</summary>
    public override void InitAfterView()
    {
        base.InitAfterView();
        if (Get is not null)
            Get.Enabled = true;
    }
}
