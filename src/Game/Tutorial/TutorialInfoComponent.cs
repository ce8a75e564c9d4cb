using ZeltFramework.Core;

namespace Components;

[Documentation("Tutorial", "Whether the first battle is passed, won or lost: it comes without a lobby before it")]
public sealed class TutorialInfoComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public bool IsFirstBattlePassed;
}
