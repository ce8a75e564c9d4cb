using ZeltFramework.Core;

namespace Systems;

[Documentation("Tutorial", "Player", "Marks something in a window that the tutorial speaks of")]
public sealed class TutorialObjectSelectionSystem : TutorialSelectionSystem;
