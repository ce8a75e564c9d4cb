using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Enemy", "The location that is being played")]
public sealed class CurrentLocationConfigProviderComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public LocationConfigContainer LocationConfig;
}

[Documentation("Provider", "Location", "The scenery of the location that is being played; null before the first one")]
public sealed class LocationBackgroundViewProviderComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public SceneObject? View;
}
