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
        where UComponent : class, IComponent =>
        component.IsAlive() ? await component.Owner.World.PoolingSystem.GetThreadSafeCopy<TResolver, UComponent>(component) : default;

    public sealed class ProcessCopy<TResolver, UComponent> : IThreadSafeComponentCopyProcessor
        where TResolver : struct, IResolver<TResolver, UComponent>
        where UComponent : class, IComponent
    {
        private UComponent component = null!;
        private AliveEntity owner;
        private TaskCompletionSource<TResolver> result = null!;

        public int TypeCode => component.GetTypeHashCode;

        public bool IsComplete => result.Task.IsCompleted;

        public Guid InstanceGuid { get; } = Guid.NewGuid();

        /// <summary>Throws until the copy is complete, and when copying has failed.</summary>
        public TResolver Result => IsComplete
            ? result.Task.GetAwaiter().GetResult()
            : throw new InvalidOperationException("You should await until is complete before taking result");

        /// <summary>Belongs to the present component only, so it may be awaited even when the processor is used again.</summary>
        internal Task<TResolver> Completion => result.Task;

        public void Init(UComponent component)
        {
            this.component = component;
            owner = new AliveEntity(component.Owner);
            // Without this option, code that awaits the copy could continue inside the world's update.
            result = new TaskCompletionSource<TResolver>(TaskCreationOptions.RunContinuationsAsynchronously);
        }

        public void Update()
        {
            try
            {
                // The component may have been removed, and even belong to another entity by now.
                var isThere = owner.IsAlive && component.IsAlive && component.Owner == owner.Entity;
                result.SetResult(isThere ? ComponentRecord<UComponent, TResolver>.Record(component) : default);
            }
            catch (Exception exception)
            {
                result.SetException(exception);
            }
        }
    }
}
