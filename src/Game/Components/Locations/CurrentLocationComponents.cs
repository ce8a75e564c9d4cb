using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The location that is being played.</summary>
public sealed class CurrentLocationConfigProviderComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public LocationConfigContainer LocationConfig;
}

/// <summary>The scenery of the location that is being played; null before the first one.</summary>
public sealed class LocationBackgroundViewProviderComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public SceneObject? View;
}
