using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Visual", "Shows the comic between two locations")]
public sealed class MiniComicsWindowSystem : BaseComicsWindowSystem<MiniComicsPassedCommand>
{
    protected override int Comics => AnimationIdentifierMap.MiniComics;
}
