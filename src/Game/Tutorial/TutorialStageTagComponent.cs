using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tutorial", "Tag", "The step of the tutorial in which this entity shows something")]
public sealed class TutorialStageTagComponent : BaseComponent
{
    public TutorialIdentifier TutorialIdentifier = null!;

    public int TutorialId => TutorialIdentifier.Id;
}
