using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Tutorial", "Whether the first battle is over, won or lost. Only that one starts without a lobby.")]
[JSONZeltSerialize]
public sealed class TutorialInfoComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public bool IsFirstBattlePassed;
}
