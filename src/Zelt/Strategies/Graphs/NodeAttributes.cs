namespace Strategies;

/// <summary>
/// Turns every public method of the class into a node that documents can use. A method without a result is a step, one that returns a
/// bool is a question, and any other one gives a value. The parameters become the node's fields:
/// <list type="bullet">
/// <item><c>entity</c> is the entity that runs the graph; documents do not write it;</item>
/// <item>assets, enumerations, parameters marked with a ...DropDown attribute, and those with a default value other than null are written
/// in the node;</item>
/// <item>all others are ports, to be connected to a node that gives the value; with <c>= null</c> or [OrSelf] they may be empty;</item>
/// <item>a <see cref="GenericNode{T}"/> is a port whose value the method only asks for when it needs it;</item>
/// <item>an <see cref="IDecisionNode"/> is a port for a step that the method can run.</item>
/// </list>
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NodesAttribute : Attribute;

/// <summary>Marks the last step of a chain.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EndAttribute : Attribute;

/// <summary>The bool is a value for other nodes, not the answer to a question.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ValueAttribute : Attribute;

/// <summary>When the port is empty, the entity that runs the graph is used.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class OrSelfAttribute : Attribute;

/// <summary>
/// The connected node or graph is called after this node's own call has ended, so a way back to this node is not an endless loop.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class LaterAttribute : Attribute;
