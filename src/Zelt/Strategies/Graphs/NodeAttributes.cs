namespace Strategies;

/// <summary>
/// Every public method of the class is a node that documents name. One that returns nothing is a step, a bool answers a question and
/// anything else is a value. The parameters are the node's fields:
/// <list type="bullet">
/// <item><c>entity</c> is who runs the graph, and stands in no document;</item>
/// <item>assets, enumerations, and whatever has a default of its own, are written in the node;</item>
/// <item>everything else is a port to a node that gives the value; <c>= null</c> or [OrSelf] lets it stay open;</item>
/// <item>a <see cref="GenericNode{T}"/> is a port that the method asks itself, if it has to.</item>
/// </list>
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NodesAttribute : Attribute;

/// <summary>Nothing follows this step.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EndAttribute : Attribute;

/// <summary>The bool is a value, not the answer to a question.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ValueAttribute : Attribute;

/// <summary>With an open port, who runs the graph is meant.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class OrSelfAttribute : Attribute;

/// <summary>What hangs here runs when the call is over, so a way back through it is no endless circle.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class LaterAttribute : Attribute;
