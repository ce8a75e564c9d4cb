namespace ZeltFramework.Core;

public static class SystemHelper
{
    /// <inheritdoc cref="World.ReturnSystemToPool"/>
    public static void ReturnToPool(ISystem system) => system.Owner.World.ReturnSystemToPool(system.GetTypeHashCode, system);
}
