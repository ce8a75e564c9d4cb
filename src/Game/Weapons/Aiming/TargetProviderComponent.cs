using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Where others aim to hit the entity")]
public sealed class TargetProviderComponent : BaseProviderComponent<TargetMonoComponent>
{
    public Vector3 Target => Get?.Position ?? Actor!.SceneObject.Position;

    /// <summary>Whoever has no such place is hit where it stands.</summary>
    public static Vector3 Of(Entity entity) =>
        entity.TryGetComponent(out TargetProviderComponent? provider) ? provider.Target : entity.GetPosition();

    public override void Init() => SetGet();
}

/// <summary>The middle of its object's collider is the target.</summary>
public sealed class TargetMonoComponent : Script
{
    public Vector3 Position => Host.Get<Collider2D>()?.Bounds.Center ?? Host.Position;
}

public sealed class TargetExactPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;
}
