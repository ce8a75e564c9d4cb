using ZeltFramework.Core;

namespace Systems;

[Documentation("Tutorial", "Player", "Highlights a part of a window during a step of the tutorial")]
public sealed class TutorialObjectSelectionSystem : TutorialSelectionSystem;
