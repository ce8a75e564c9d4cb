using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

public static class EntitiesFilterWalk
{
    /// <summary>
    /// Loops over the filter's entities that have these three components, together with the components. Faster than asking each entity,
    /// since the component stores are only looked up once.
    /// </summary>
    public static Walk<T1, T2, T3> Each<T1, T2, T3>(this EntitiesFilter filter)
        where T1 : class, IComponent where T2 : class, IComponent where T3 : class, IComponent => new(filter);

    public ref struct Walk<T1, T2, T3>(EntitiesFilter filter)
        where T1 : class, IComponent where T2 : class, IComponent where T3 : class, IComponent
    {
        private readonly ReadOnlySpan<int> entities = filter.Entities.AsSpan(0, filter.Count);
        private readonly ReadOnlySpan<T1?> first = filter.GetWorld().GetComponents<T1>();
        private readonly ReadOnlySpan<T2?> second = filter.GetWorld().GetComponents<T2>();
        private readonly ReadOnlySpan<T3?> third = filter.GetWorld().GetComponents<T3>();
        private int next;

        public (T1 First, T2 Second, T3 Third) Current { get; private set; }

        public readonly Walk<T1, T2, T3> GetEnumerator() => this;

        /// <summary>
        /// Skips entities without one of the three components, such as those that have lost it since the filter's update.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public bool MoveNext()
        {
            while (next < entities.Length)
            {
                var entity = entities[next++];
                if (first[entity] is not { } a || second[entity] is not { } b || third[entity] is not { } c)
                    continue;

                Current = (a, b, c);
                return true;
            }

            return false;
        }
    }
}
