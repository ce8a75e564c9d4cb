namespace ZeltFramework.Core;

/// <summary>Empty, and not used: entities find their components in the stores of their world.</summary>
public partial class ComponentContext;
