using System.Collections;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>Remembers the state of scripts, including the lists and other objects that only they use, so that they can be reset.</summary>
/// <remarks>
/// The state is taken before the scripts awake. At that time a script only refers to objects that were made for it, by its constructor
/// or its template, and to the scene objects, scripts and assets that the template names. These last are shared and not copied.
/// </remarks>
internal sealed class Memory
{
    private readonly List<(object Live, object Then, StateOfType? State)> kept = [];

    public Memory(IEnumerable<Script> scripts)
    {
        var known = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var script in scripts)
            KeepObject(script, known);
    }

    /// <summary>Sets everything back to the remembered state. Lists keep their grown capacity.</summary>
    public void Restore()
    {
        foreach (var (live, then, state) in kept)
        {
            if (state is not null)
                state.Copy(then, live);
            else
                Refill(live, then);
        }
    }

    private static void Refill(object live, object then)
    {
        if (live is Array array)
        {
            Array.Copy((Array)then, array, array.Length);
        }
        else if (live is IList list)
        {
            list.Clear();
            foreach (var item in (object?[])then)
                list.Add(item);
        }
        else
        {
            var map = (IDictionary)live;
            map.Clear();
            foreach (var entry in (DictionaryEntry[])then)
                map.Add(entry.Key, entry.Value);
        }
    }

    private void Keep(object? value, HashSet<object> known)
    {
        if (Recipe.IsShared(value) || value is Delegate)
            return;

        if (value is ValueType)
            KeepHeldBy(value, known);
        else if (!known.Add(value))
            return;
        else if (value is Array array)
            KeepMany(array, array.Clone(), known);
        else if (value is IList { IsReadOnly: false } list)
            KeepMany(list, list.Cast<object?>().ToArray(), known);
        else if (value is IDictionary { IsReadOnly: false } map)
            KeepMany(map, EntriesOf(map), known);
        else
            KeepObject(value, known);
    }

    private void KeepMany(ICollection live, object then, HashSet<object> known)
    {
        kept.Add((live, then, null));
        foreach (var item in live)
            Keep(item, known);
    }

    private static DictionaryEntry[] EntriesOf(IDictionary map)
    {
        var entries = new DictionaryEntry[map.Count];
        map.CopyTo(entries, 0);
        return entries;
    }

    private void KeepObject(object live, HashSet<object> known)
    {
        kept.Add((live, Clone(live), StateOfType.Of(live.GetType())));
        KeepHeldBy(live, known);
    }

    private void KeepHeldBy(object holder, HashSet<object> known)
    {
        foreach (var field in StateOfType.Of(holder.GetType()).Holders)
            Keep(field.GetValue(holder), known);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    private static extern object Clone(object source);
}
