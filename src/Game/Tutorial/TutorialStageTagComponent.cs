using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tutorial", "Tag", "Shows the player what to do in one step of the tutorial")]
public sealed class TutorialStageTagComponent : BaseComponent
{
    public TutorialIdentifier TutorialIdentifier = null!;

    public int TutorialId => TutorialIdentifier.Id;
}
