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
        // The pictures that are there may still move while the window fades out, but no other comes.
        var coming = new List<ShowAnimationSequence>();
        Actor!.SceneObject.GetAllInTree(coming);
        foreach (var picture in coming)
            picture.ForceStop();
        OnComicsEnd();
    }
}
