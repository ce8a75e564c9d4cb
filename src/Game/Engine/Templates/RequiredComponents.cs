using System.Collections.Concurrent;
using System.Reflection;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>
/// A system's entity gets what the system requires. A component that would then lack something must stand in the template instead.
/// </summary>
internal static class RequiredComponents
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Type[]> known = new();

    public static Type[] Of(Type system) => known.GetOrAdd(system, static system => [.. Members(system)
        .Where(member => member.IsDefined(typeof(RequiredAttribute)))
        .Select(member => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType)
        .Where(component => !DocumentValue.CanBeEmpty(component))]);

    private static IEnumerable<MemberInfo> Members(Type? system)
    {
        for (; system is not null && system != typeof(BaseSystem); system = system.BaseType)
        {
            foreach (var member in system.GetMembers(Declared))
                yield return member;
        }
    }
}
