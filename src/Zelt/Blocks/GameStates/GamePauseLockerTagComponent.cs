using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "The game's time stands still as long as somebody has it")]
public sealed class GamePauseLockerTagComponent : BaseComponent;
