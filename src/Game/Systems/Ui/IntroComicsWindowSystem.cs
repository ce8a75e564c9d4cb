using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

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
