using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;
using ZeltFramework.Serialize;
using static ZeltFramework.Core.CopyExtention;

namespace Systems;

// Copies of components for other threads, and the processors that make them.
public sealed partial class PoolingSystem : IUpdatable
{
    /// <summary>For how many updates a processor keeps its result before it is used again.</summary>
    private const int ticksToPass = 10;

    // Guards all fields below.
    private readonly Lock copying = new();
    private readonly Dictionary<int, Stack<IThreadSafeComponentCopyProcessor>> poolOfProcessors = [];
    private readonly Queue<IThreadSafeComponentCopyProcessor> threadSafeComponentCopyProcessors = new(16);
    private readonly Queue<(int Tick, IThreadSafeComponentCopyProcessor Processor)> returnToPool = new(16);
    private int tick;

    /// <summary>
    /// Returns a processor that copies the component in the next update. Ten updates later it is used for other components.
    /// </summary>
    public ProcessCopy<T, U> GetPoolThreadSafeCopyProcessor<T, U>(U component)
        where T : struct, IResolver<T, U>
        where U : class, IComponent
    {
        lock (copying)
        {
            poolOfProcessors.AddOrGet(component.GetTypeHashCode, out var idle);
            // The same component can be copied to records of several types, each of which needs its own type of processor.
            var processor = idle.TryPop(out var pooled) && pooled is ProcessCopy<T, U> fitting ? fitting : new ProcessCopy<T, U>();
            processor.Init(component);
            threadSafeComponentCopyProcessors.Enqueue(processor);
            return processor;
        }
    }

    public void UpdateLocal()
    {
        lock (copying)
        {
            tick++;
            while (threadSafeComponentCopyProcessors.TryDequeue(out var processor))
            {
                processor.Update();
                returnToPool.Enqueue((tick + ticksToPass, processor));
            }

            while (returnToPool.TryPeek(out var finished) && finished.Tick <= tick)
            {
                returnToPool.Dequeue();
                poolOfProcessors[finished.Processor.TypeCode].Push(finished.Processor);
            }
        }
    }

    /// <summary>Can be called on any thread. The copy is empty when the world has ended.</summary>
    internal Task<T> GetThreadSafeCopy<T, U>(U component)
        where T : struct, IResolver<T, U>
        where U : class, IComponent
    {
        // Locked until the task is read: on a slow thread, the processor could otherwise have been used again before that.
        lock (copying)
            return IsDisposed ? Task.FromResult(default(T)) : GetPoolThreadSafeCopyProcessor<T, U>(component).Completion;
    }
}
