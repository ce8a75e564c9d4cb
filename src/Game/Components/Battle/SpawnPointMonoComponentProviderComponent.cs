using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Where the entity's shots appear.</summary>
public sealed class SpawnPointMonoComponentProviderComponent : BaseProviderComponent<SpawnPointMonoComponent>
{
    public override void Init() => SetGet();
}

public sealed class SpawnPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;

    public Quaternion Rotation => Host.Rotation;
}
