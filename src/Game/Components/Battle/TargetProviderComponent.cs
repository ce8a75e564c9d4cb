using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Where others aim to hit the entity.</summary>
public sealed class TargetProviderComponent : BaseProviderComponent<TargetMonoComponent>
{
    public Vector3 Target => Get?.Position ?? Actor!.SceneObject.Position;

    public override void Init() => SetGet();
}

/// <summary>The middle of its object's collider is the target.</summary>
public sealed class TargetMonoComponent : Script
{
    public Vector3 Position => Host.Get<Collider2D>()?.Bounds.Center ?? Host.Position;
}
