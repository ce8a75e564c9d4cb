using System.Collections.Concurrent;
using System.Reflection;

namespace SceneEngine;

/// <summary>What the engine needs to know of a script class: its order and which callbacks it overrides.</summary>
internal sealed class ScriptKind
{
    private static readonly ConcurrentDictionary<Type, ScriptKind> Known = new();

    public readonly int Order;
    public readonly bool HasFixedUpdate, HasUpdate, HasMove, HasLateUpdate;

    private ScriptKind(Type type)
    {
        Order = type.GetCustomAttribute<ScriptOrderAttribute>(inherit: true)?.Order ?? 0;
        HasFixedUpdate = Overrides(type, nameof(Script.FixedUpdate));
        HasUpdate = Overrides(type, nameof(Script.Update));
        HasMove = Overrides(type, nameof(Script.Move));
        HasLateUpdate = Overrides(type, nameof(Script.LateUpdate));
    }

    public static ScriptKind Of(Type type) => Known.GetOrAdd(type, t => new ScriptKind(t));

    private static bool Overrides(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Script);
}
