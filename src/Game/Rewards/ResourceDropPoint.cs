using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Resources", "Gives systems the point at which the entity's gold comes out")]
public sealed class ResourceDropPointProviderComponent : BaseProviderComponent<ResourceDropPointMonoComponent>;

[Documentation("Resources", "Where a view lets gold come out")]
public sealed class ResourceDropPointMonoComponent : Script;
