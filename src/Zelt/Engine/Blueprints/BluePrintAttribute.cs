namespace ZeltFramework.Engine;

/// <summary>Marks what templates list; the name, if any, is for people.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BluePrintAttribute(string? name = null) : Attribute
{
    public readonly string? GetCustomName = name;
}
