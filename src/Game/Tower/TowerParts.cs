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
            // How it looks depends on the level, so that comes before its start. The hero and his weapon have none.
            if (level > 0)
            {
                part.GetOrAddComponent<LevelComponent>().SetValue(level);
                part.GetOrAddComponent<LevelStageComponent>().SetValue(stage);
            }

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

    /// <summary>Lets the part show something. It is there and in use, whether that works or not.</summary>
    public static void Show<T>(this Entity part, T command) where T : struct, ICommand => Hook.Call(part, part => part.Command(command));
}
