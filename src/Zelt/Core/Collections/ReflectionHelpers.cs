using System.Reflection;

namespace ZeltFramework.Core.Helpers;

/// <remarks>Writing or calling a member that does not exist does nothing. Private members of base classes are not found.</remarks>
[Documentation("Zelt", "Reads, sets and calls members by name, even private ones")]
public static class ReflectionHelpers
{
    private const BindingFlags Any =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    /// <summary>Returns null for a field that does not exist, when <typeparamref name="T"/> is a class.</summary>
    public static T GetPrivateFieldValue<T>(this object objectWithValue, string nameOfField) =>
        (T)objectWithValue.GetType().GetField(nameOfField, Any)?.GetValue(objectWithValue)!;

    public static void SetPrivateFieldValue(this object objectWithValue, string nameOfField, object? value) =>
        objectWithValue.GetType().GetField(nameOfField, Any)?.SetValue(objectWithValue, value);

    public static void SetPrivatePropertyValue(this object objectWithValue, string nameOfField, object? value) =>
        objectWithValue.GetType().GetProperty(nameOfField, Any)?.SetValue(objectWithValue, value);

    public static void CallPrivateMethod(this object invokeMethodObject, string methodName, params object?[] args) =>
        invokeMethodObject.GetType().GetMethod(methodName, Any)?.Invoke(invokeMethodObject, args);
}
