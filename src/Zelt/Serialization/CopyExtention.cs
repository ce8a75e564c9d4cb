using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>Lets other threads see what a component holds.</summary>
public static class CopyExtention
{
    /// <summary>
    /// The component's record as its world's next update finds it, from any thread. Empty when the component has left its entity by then.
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
