namespace ZeltFramework.Engine;

/// <summary>Marks types that templates may list. The name is only for people.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BluePrintAttribute(string? name = null) : Attribute
{
    public readonly string? GetCustomName = name;
}
