namespace ZeltFramework.Core;

/// <summary>Creates and disposes the store for one component type in a world.</summary>
public abstract class ComponentProviderRegistrator
{
    public abstract void RegisterWorld(World world);

    public abstract void UnRegisterWorld(World world);
}

/// <param name="hasHooks">Whether the type overrides one of the methods that are called when its entity starts or ends.</param>
public sealed class ComponentProviderRegistrator<T>(bool hasHooks) : ComponentProviderRegistrator where T : class, IComponent
{
    public override void RegisterWorld(World world) =>
        ComponentProvider<T>.ComponentsToWorld.AddToIndex(new ComponentProvider<T>(world, hasHooks), world.Index);

    public override void UnRegisterWorld(World world)
    {
        ComponentProvider<T>.ComponentsToWorld.Data[world.Index].Dispose();
        ComponentProvider<T>.ComponentsToWorld.Data[world.Index] = null!;
    }
}
