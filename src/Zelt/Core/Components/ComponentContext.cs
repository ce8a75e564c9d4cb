namespace ZeltFramework.Core;

/// <summary>
/// The code generator can write the other half, with a property for each component type. An entity finds its components in its
/// world's stores and needs neither.
/// </summary>
public partial class ComponentContext;
