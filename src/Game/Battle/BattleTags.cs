using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Global", "The tower rolls and enemies spawn only while this tag exists")]
public sealed class BattleInProgressGlobalTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Battle", "The entity is destroyed before the next battle")]
public sealed class RemoveAfterBattleTagComponent : BaseComponent;
