using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Blocks stand on the tower, weapons hang on blocks: what all of them go through to get there.</summary>
internal static class TowerParts
{
    /// <summary>A new part at a place of its carrier, with which it goes from now on. When it fails, nothing of it stays in the scene.</summary>
    /// <param name="furnish">Gives the part, once it has started, what it needs in this place.</param>
    /// <returns>Null when the carrier died before the part came.</returns>
    public static async Task<Entity?> AddPart(
        this Entity carrier, EntityContainer container, SceneObject place, int level, int stage, Action<Entity> furnish)
    {
        var owner = carrier.GetAliveEntity();
        var actor = await container.GetActor();
        var part = actor.Entity!;
        if (!owner.IsAlive)
        {
            part.ZeltDestroy();
            return null;
        }

        try
        {
            actor.SceneObject.SetParent(place, keepWorldPose: false);
            // How it looks depends on the level, so that comes before its start.
            if (part.TryGetComponent(out LevelComponent? levels))
                levels.SetValue(level);
            if (part.TryGetComponent(out LevelStageComponent? stages))
                stages.SetValue(stage);
            actor.InitEntity();
            furnish(part);
            return part;
        }
        catch
        {
            part.ZeltDestroy();
            throw;
        }
    }
}
