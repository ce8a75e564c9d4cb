using ZeltFramework.Core;

namespace Components;

/// <summary>The first battle comes without a lobby before it. Won or lost, it counts as passed.</summary>
public sealed class TutorialInfoComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public bool IsFirstBattlePassed;
}
