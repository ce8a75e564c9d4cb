using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Gives systems the end of what the tower must not reach of a fortress")]
public sealed class RightBorderPointProviderComponent : BaseProviderComponent<RightBorderPointMonoComponent>;

[Documentation("Fortress", "On a fortress: the end of what the tower must not reach")]
public sealed class RightBorderPointMonoComponent : Script;
