using System.Reflection;

namespace ZeltFramework.Core.Helpers;

/// <remarks>Writes and calls to a missing member do nothing.</remarks>
[Documentation("Zelt", "Reaches members by name, whatever their access")]
public static class ReflectionHelpers
{
    private const BindingFlags Any =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    /// <summary>Null for a missing field, when <typeparamref name="T"/> is a class.</summary>
    public static T GetPrivateFieldValue<T>(this object objectWithValue, string nameOfField) =>
        (T)objectWithValue.GetType().GetField(nameOfField, Any)?.GetValue(objectWithValue)!;

    public static void SetPrivateFieldValue(this object objectWithValue, string nameOfField, object? value) =>
        objectWithValue.GetType().GetField(nameOfField, Any)?.SetValue(objectWithValue, value);

    public static void SetPrivatePropertyValue(this object objectWithValue, string nameOfField, object? value) =>
        objectWithValue.GetType().GetProperty(nameOfField, Any)?.SetValue(objectWithValue, value);

    public static void CallPrivateMethod(this object invokeMethodObject, string methodName, params object?[] args) =>
        invokeMethodObject.GetType().GetMethod(methodName, Any)?.Invoke(invokeMethodObject, args);
}
