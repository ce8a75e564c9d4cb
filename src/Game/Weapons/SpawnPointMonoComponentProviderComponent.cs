using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Projectiles", "Where the entity's shots appear")]
public sealed class SpawnPointMonoComponentProviderComponent : BaseProviderComponent<SpawnPointMonoComponent>
{
    public override void Init() => SetGet();
}

public sealed class SpawnPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;

    public Quaternion Rotation => Host.Rotation;
}
