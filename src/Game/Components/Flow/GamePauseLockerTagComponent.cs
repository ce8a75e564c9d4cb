using ZeltFramework.Core;

namespace Components;

/// <summary>The game's time stands still as long as somebody has it.</summary>
public sealed class GamePauseLockerTagComponent : BaseComponent;
