using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("FX", "Action", "Shows an effect at the entity's point for this effect or, without one, at the entity's position")]
public sealed class GlobalFXAction : IAction
{
    public FXIdentifier FXIdentifier = null!;

    public void Action(Entity entity)
    {
        var id = FXIdentifier.Id;
        if (!entity.TryGetComponent(out FxPointsProviderComponent? points) || !points.TryGetPointByFxId(id, out var place))
            place = entity.GetPosition();

        entity.World.Command(new SpawnFXToCoordCommand { FXId = id, Coord = place });
    }
}

public sealed class GlobalFXActionBlueprint : ActionBluePrint<GlobalFXAction>;
