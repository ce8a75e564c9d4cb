using Commands;
using ZeltFramework.Core;

namespace Systems;

public sealed class MiniComicsWindowSystem : BaseComicsWindowSystem<MiniComicsPassedCommand>
{
    protected override int Comics => AnimationIdentifierMap.MiniComics;
}
