using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Shows the comic of the intro, which can be skipped")]
public sealed class IntroComicsWindowSystem : BaseComicsWindowSystem<IntroPassedCommand>
{
    [Required] public ComicsSequenceComponent ComicsSequenceComponent = null!;

    protected override int Comics => AnimationIdentifierMap.IntroComics;

    public override void InitSystem()
    {
        base.InitSystem();
        Actor!.SceneObject.GetInTree<SkipButtonMonoComponent>()!.SkipButton.Clicked += SkipComics;
    }

    public void SkipComics()
    {
        frameAnimator.ForceStop();
        OnComicsEnd();
    }
}
