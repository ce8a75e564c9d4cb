using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The point from which damage numbers rise.</summary>
public sealed class DamageShowingPointMonoComponent : Script
{
    public Vector3 Position => Host.ShownPosition;
}
