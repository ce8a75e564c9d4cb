using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Where the numbers rise when the entity is hurt.</summary>
public sealed class DamageShowingPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;
}
