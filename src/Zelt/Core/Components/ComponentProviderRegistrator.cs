namespace ZeltFramework.Core;

/// <summary>Creates and disposes the store for one component type in a world.</summary>
public abstract class ComponentProviderRegistrator
{
    public abstract void RegisterWorld(World world);

    public abstract void UnRegisterWorld(World world);
}

public sealed class ComponentProviderRegistrator<T> : ComponentProviderRegistrator where T : class, IComponent
{
    public override void RegisterWorld(World world) =>
        ComponentProvider<T>.ComponentsToWorld.AddToIndex(new ComponentProvider<T>(world), world.Index);

    public override void UnRegisterWorld(World world)
    {
        ComponentProvider<T>.ComponentsToWorld.Data[world.Index].Dispose();
        ComponentProvider<T>.ComponentsToWorld.Data[world.Index] = null!;
    }
}
