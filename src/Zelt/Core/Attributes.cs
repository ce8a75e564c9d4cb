namespace ZeltFramework.Core;

/// <summary>The system's field holds its owner's component of this type, which is added to the owner when it has none.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAttribute : Attribute;

/// <summary>The system's field holds its world's single component or single system of this type, or null.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SingleAttribute : Attribute;

/// <summary>A template that holds the marked component or system must hold these types too.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class RequiredAtContainerAttribute(params Type[] neededTypes) : Attribute
{
    public readonly Type[] neededTypes = neededTypes;
}

/// <summary>Names the features that a component or system belongs to.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class FeatureAttribute(params string[] features) : Attribute
{
    public readonly string[] Features = features;
}

/// <summary>The template editor doesn't show the field.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class HideInInspectorCrossPlatform : Attribute;

/// <summary>The template editor shows the field, but doesn't change it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyCrossPlatform : Attribute;
