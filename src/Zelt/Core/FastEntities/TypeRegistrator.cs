namespace ZeltFramework.Core;

/// <summary>Creates and disposes the store for one type of <see cref="IFastComponent"/> in a world.</summary>
public abstract class TypeRegistrator
{
    public abstract void RegisterWorld(World world);

    public abstract void UnRegisterWorld(World world);
}

public sealed class TypeRegistrator<T> : TypeRegistrator where T : struct, IFastComponent
{
    public override void RegisterWorld(World world) =>
        FastComponentProvider<T>.ComponentsToWorld.AddToIndex(new FastComponentProvider<T>(world), world.Index);

    public override void UnRegisterWorld(World world) => FastComponentProvider<T>.ComponentsToWorld[world.Index].Dispose();
}
