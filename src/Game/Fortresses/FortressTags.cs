using ZeltFramework.Core;

namespace Components;

[Documentation("Fortress", "Tag", "Enemy", "A fortress, which blocks the road at the end of a stage")]
public sealed class FortressTagComponent : BaseComponent;

[Documentation("Fortress", "Tag", "Its fall wins the battle")]
public sealed class LastFortressTagComponent : BaseComponent;
