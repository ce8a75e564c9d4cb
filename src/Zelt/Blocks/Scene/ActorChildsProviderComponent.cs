using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Provider", "Zelt", "The entity's scene object and every active one below it")]
public sealed class ActorChildsProviderComponent : BaseComponent, IHaveActor, IInitAfterView
{
    [NonSerialized] public SceneObject[] GameObjects = [];

    public Actor? Actor { get; set; }

    public override void Init() => GatherChildsGameObject();

    public void InitAfterView() => GatherChildsGameObject();

    public void Reset() => GatherChildsGameObject();

    public void GatherChildsGameObject()
    {
        var found = new List<SceneObject>();
        Gather(Actor!.SceneObject, found);
        GameObjects = [.. found];
    }

    private static void Gather(SceneObject top, List<SceneObject> found)
    {
        if (!top.ActiveInTree)
            return;

        found.Add(top);
        foreach (var child in top.Children)
            Gather(child, found);
    }
}
