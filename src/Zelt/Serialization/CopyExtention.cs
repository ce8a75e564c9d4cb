using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>Lets other threads read a component's data.</summary>
public static class CopyExtention
{
    /// <summary>
    /// Can be called on any thread. The data is copied during the next update of the component's
    /// world; it is empty when the component has been removed by then.
    /// </summary>
    public static async ValueTask<TResolver> GetThreadSafeCopy<TResolver, UComponent>(this UComponent? component)
        where TResolver : struct, IResolver<TResolver, UComponent>
        where UComponent : class, IComponent
    {
        var copy = default(TResolver);
        if (component is { IsAlive: true })
        {
            await component.Owner.World.GlobalUpdateSystem.ExecuteInUpdate(() =>
            {
                if (component.IsAlive)
                    copy = ComponentRecord<UComponent, TResolver>.Record(component);
            });
        }

        return copy;
    }
}
