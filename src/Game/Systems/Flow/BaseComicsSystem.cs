using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Plays a comic in its window, and ends the state with it.</summary>
public abstract class BaseComicsSystem : BaseGameStateSystem
{
    protected abstract int Window { get; }

    protected abstract int Comics { get; }

    protected override void ProcessState(int from, int to) =>
        Tell(new ShowUICommand { UIViewType = Window, OnUILoad = OnUILoaded });

    protected void EndComics()
    {
        if (!IsCurrent)
            return;

        Tell(new HideUICommand { UIViewType = Window });
        EndState();
    }

    private void OnUILoaded(Entity window) => window.Command(new PlayAnimationCommand { AnimationId = Comics });
}
