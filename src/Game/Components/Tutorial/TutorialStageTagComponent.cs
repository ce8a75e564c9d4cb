using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Shows the player what to do in one step of the tutorial.</summary>
public sealed class TutorialStageTagComponent : BaseComponent
{
    public TutorialIdentifier TutorialIdentifier = null!;

    public int TutorialId => TutorialIdentifier.Id;
}
