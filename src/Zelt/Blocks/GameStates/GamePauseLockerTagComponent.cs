using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "The game is paused as long as any entity has this tag")]
public sealed class GamePauseLockerTagComponent : BaseComponent;
