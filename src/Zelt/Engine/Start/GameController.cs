using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>
/// The controller of this game. In addition to the core entities it starts one entity from each of the listed templates, in their order.
/// </summary>
public sealed class GameController : BaseGameController
{
    [Stored] private ActorContainer[] additionalGlobalEntities = [];

    private readonly List<Entity> additionalEntities = new(8);

    protected override void BaseAwake()
    {
        foreach (var container in additionalGlobalEntities)
        {
            var entity = Entity.Get(container.CachedName);
            container.Init(entity, false);
            additionalEntities.Add(entity);
        }
    }

    protected override void BaseStart()
    {
        foreach (var entity in additionalEntities)
            entity.Init();
    }
}
