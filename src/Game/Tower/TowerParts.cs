using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Adds parts to the tower: blocks stand on the tower, weapons hang on blocks.</summary>
internal static class TowerParts
{
    /// <summary>Makes a new part and attaches it to its carrier. If that fails, the part is destroyed.</summary>
    /// <param name="furnish">Gives the part, once it has started, what it needs in this place.</param>
    /// <returns>Null when the carrier was destroyed while the part was loaded.</returns>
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
            // The part's look depends on its level, so the level is set before the start. The hero and his weapon have none.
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

    /// <summary>
    /// Sends a command that only changes how the part looks. An exception is just logged: the part is in place and in use.
    /// </summary>
    public static void Show<T>(this Entity part, T command) where T : struct, ICommand => Hook.Call(part, part => part.Command(command));
}
