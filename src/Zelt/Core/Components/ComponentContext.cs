namespace ZeltFramework.Core;

/// <summary>
/// The code generator can add a property for each component type in another part of this class.
/// Entities do not need it: they find their components in the stores of their world.
/// </summary>
public partial class ComponentContext;
