using Commands;
using ZeltFramework.Core;

namespace Systems;

public static class EntityDestroyHelper
{
    /// <summary>Until the end of the frame the entity lives and can be used.</summary>
    public static void ZeltDestroyEndOfFrame(this Entity entity) => entity.World.Command(new DestroyEntityWorldCommand { Entity = entity });
}
