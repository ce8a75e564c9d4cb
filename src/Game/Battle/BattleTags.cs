using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Global", "Enemies come only while it is there")]
public sealed class BattleInProgressGlobalTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Battle", "What the next battle must not find on the road")]
public sealed class RemoveAfterBattleTagComponent : BaseComponent;
