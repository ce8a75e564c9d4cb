using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Physics", "Gives systems the shape with which the entity touches others")]
public sealed class Collider2DComponent : BaseProviderComponent<Collider2D>
{
    public Collider2D Collider2D => Get;

    public override void Init() => SetGet();

    /// <summary>Whoever gets another view can be hit again, also where the collider is no part of that view.</summary>
    public override void InitAfterView()
    {
        base.InitAfterView();
        if (Get is not null)
            Get.Enabled = true;
    }
}
