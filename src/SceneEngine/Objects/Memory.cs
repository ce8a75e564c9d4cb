using System.Collections;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>How scripts were at one moment, with the lists and other objects that belong to them alone.</summary>
/// <remarks>
/// That moment comes before they wake: then a script holds nothing but what its constructor and its template made for it, and the
/// objects, scripts and assets that the template names. Only these last are not its own.
/// </remarks>
internal sealed class Memory
{
    private readonly List<(object Live, object Then, StateOfType? State)> kept = [];

    public Memory(IEnumerable<Script> scripts)
    {
        var known = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var script in scripts) KeepObject(script, known);
    }

    /// <summary>Makes everything as it was. Lists keep the room that they have grown to.</summary>
    public void Restore()
    {
        foreach (var (live, then, state) in kept)
        {
            if (state != null) state.Copy(then, live);
            else Refill(live, then);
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
            foreach (object? item in (object?[])then) list.Add(item);
        }
        else
        {
            var map = (IDictionary)live;
            map.Clear();
            foreach (var entry in (DictionaryEntry[])then) map.Add(entry.Key, entry.Value);
        }
    }

    private void Keep(object? value, HashSet<object> known)
    {
        if (Recipe.IsShared(value) || value is Delegate) return;
        if (value is ValueType) KeepHeldBy(value, known);
        else if (!known.Add(value)) return;
        else if (value is Array array) KeepMany(array, array.Clone(), known);
        else if (value is IList { IsReadOnly: false } list) KeepMany(list, list.Cast<object?>().ToArray(), known);
        else if (value is IDictionary { IsReadOnly: false } map) KeepMany(map, EntriesOf(map), known);
        else KeepObject(value, known);
    }

    private void KeepMany(ICollection live, object then, HashSet<object> known)
    {
        kept.Add((live, then, null));
        foreach (object? item in live) Keep(item, known);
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
        foreach (var field in StateOfType.Of(holder.GetType()).Holders) Keep(field.GetValue(holder), known);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    private static extern object Clone(object source);
}
