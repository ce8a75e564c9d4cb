namespace ZeltFramework.Engine;

/// <summary>Marks types that are meant for templates. No code reads it: templates may list unmarked types, too.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BluePrintAttribute(string? name = null) : Attribute
{
    public readonly string? GetCustomName = name;
}
