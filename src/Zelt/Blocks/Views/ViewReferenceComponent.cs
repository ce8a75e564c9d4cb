using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Actor", "Visual", "The scene object, with an actor on it, that is made for an entity of this template")]
[BluePrint]
public sealed class ViewReferenceComponent : BaseComponent, IAfterLife, IBeforeSerializationComponent, IAfterSerializationComponent
{
    [Carrying(typeof(Actor))] public ObjectTemplate ViewReference = null!;

    /// <summary>The address of the view's template, which is saved instead of the template.</summary>
    [Field(0)] public string AssetReferenceGuid { get; set; } = "";

    public void BeforeSync() => AssetReferenceGuid = ViewReference?.Address ?? "";

    public void AfterSync() => ViewReference = GameEngine.Current.Assets.Find<ObjectTemplate>(AssetReferenceGuid)!;

    /// <summary>Reports that the actor's view is no longer needed, unless the program is ending or the actor is gone already.</summary>
    public override void BeforeDispose()
    {
        if (EntityManager.GetSingleComponent<OnApplicationQuitTagComponent>() is not null)
            return;

        if (Owner.TryGetComponent(out ActorProviderComponent? provider) && provider.Actor.IsAlive())
            EntityManager.Command(new ActorViewDisposedCommand { Actor = provider.Actor });
    }
}
