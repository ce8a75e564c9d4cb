using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Tutorial", "Whether the first battle is passed, won or lost: it comes without a lobby before it")]
[JSONZeltSerialize]
public sealed class TutorialInfoComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public bool IsFirstBattlePassed;
}
