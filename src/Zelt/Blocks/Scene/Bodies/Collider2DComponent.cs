using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Physics", "Gives systems the entity's 2D collider")]
public sealed class Collider2DComponent : BaseProviderComponent<Collider2D>
{
    public Collider2D Collider2D => Get;

    public override void Init() => SetGet();

    /// <summary>
    /// Switches the collider on, since an entity with a new view can be hit again. The collider may
    /// be outside the view, so this does not happen by itself.
    /// </summary>
    public override void InitAfterView()
    {
        base.InitAfterView();
        if (Get is not null)
            Get.Enabled = true;
    }
}
