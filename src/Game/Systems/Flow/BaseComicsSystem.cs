using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Plays a comic in its window, and ends the state with it.</summary>
public abstract class BaseComicsSystem : BaseGameStateSystem
{
    protected abstract int Window { get; }

    protected abstract int Comics { get; }

    protected override void ProcessState(int from, int to) =>
        EntityManager.Command(new ShowUICommand { UIViewType = Window, OnUILoad = OnUILoaded });

    protected void EndComics()
    {
        if (!IsCurrent)
            return;

        EntityManager.Command(new HideUICommand { UIViewType = Window });
        EndState();
    }

    private void OnUILoaded(Entity window) => window.Command(new PlayAnimationCommand { AnimationId = Comics });
}
