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
    private ObjectTemplate? worn; // the look of those in the pool: a land can have its own

    public void InitOnDemand()
    {
        for (var i = 0; i < LinesAtStart; i++)
            laserFxPool.Push(Create());
    }

    public Entity GetFromPool()
    {
        if (worn != GameEngine.Current.Wardrobe.Worn(laserFxActor))
        {
            while (laserFxPool.TryPop(out var old))
                old.ZeltDestroy();
        }

        return laserFxPool.TryPop(out var fx) ? fx : Create();
    }

    public void ReleaseLaserFx(Entity fx)
    {
        if (!fx.IsAlive())
            return;

        fx.Command(new ShowLineFxCommand());
        laserFxPool.Push(fx);
    }

    private Entity Create()
    {
        worn = GameEngine.Current.Wardrobe.Worn(laserFxActor);
        var actor = worn.Instantiate(GameEngine.Current).Get<Actor>()!;
        actor.InitWithContainer();
        actor.Command(new ShowLineFxCommand());
        return actor.Entity!;
    }
}
