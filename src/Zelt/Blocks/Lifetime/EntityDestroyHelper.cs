using Commands;
using ZeltFramework.Core;

namespace Systems;

public static class EntityDestroyHelper
{
    /// <summary>Until the end of the frame the entity stays alive and usable.</summary>
    public static void ZeltDestroyEndOfFrame(this Entity entity) => entity.World.Command(new DestroyEntityWorldCommand { Entity = entity });
}
