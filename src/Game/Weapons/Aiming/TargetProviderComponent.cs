using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Where others aim to hit the entity")]
public sealed class TargetProviderComponent : BaseProviderComponent<TargetMonoComponent>
{
    public Vector3 Target => Get?.Position ?? Actor!.SceneObject.Position;

    /// <summary>The point at which to aim. Without this component, it is the entity's own place.</summary>
    public static Vector3 Of(Entity entity) =>
        entity.TryGetComponent(out TargetProviderComponent? provider) ? provider.Target : entity.GetPosition();

    public override void Init() => SetGet();
}

/// <summary>Marks a target. Weapons aim at the middle of its object's collider.</summary>
public sealed class TargetMonoComponent : Script
{
    public Vector3 Position => Host.Get<Collider2D>()?.Bounds.Center ?? Host.Position;
}

public sealed class TargetExactPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;
}
