using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Hides its object in all lands before this one: lands that are played again have something new.</summary>
public sealed class FromLandMonoComponent : Script
{
    /// <summary>The land's place in the order, from 0.</summary>
    [Stored] private int land = 0;

    /// <summary>A later land in which it is hidden as well: what one wears in the rain is out of place when that is over.</summary>
    [Stored] private int except = -1;

    protected override void Awake()
    {
        var now = EntityManager.GetSingleComponent<PlayerProgressComponent>()?.Value ?? -1;
        Host.Active = now >= land && now != except;
    }
}
