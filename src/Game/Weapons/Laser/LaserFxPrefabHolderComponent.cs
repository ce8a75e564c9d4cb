using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("FX", "Weapon", "The pool of lines of light")]
public sealed class LaserFxPrefabHolderComponent : BaseComponent
{
    private const int LinesAtStart = 10;

    [Carrying(typeof(Actor))] public ObjectTemplate laserFxActor = null!;

    private readonly Stack<Entity> laserFxPool = new(LinesAtStart);

    public void InitOnDemand()
    {
        for (var i = 0; i < LinesAtStart; i++)
            laserFxPool.Push(Create());
    }

    public Entity GetFromPool() => laserFxPool.TryPop(out var fx) ? fx : Create();

    public void ReleaseLaserFx(Entity fx)
    {
        if (!fx.IsAlive())
            return;

        fx.Command(new ShowLineFxCommand());
        laserFxPool.Push(fx);
    }

    private Entity Create()
    {
        var actor = laserFxActor.Instantiate(GameEngine.Current).Get<Actor>()!;
        actor.InitWithContainer();
        actor.Command(new ShowLineFxCommand());
        return actor.Entity!;
    }
}
