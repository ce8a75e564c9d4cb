using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Gives systems the right end of the fortress")]
public sealed class RightBorderPointProviderComponent : BaseProviderComponent<RightBorderPointMonoComponent>;

[Documentation("Fortress", "On a fortress's view: the right end of the fortress")]
public sealed class RightBorderPointMonoComponent : Script;
