using ZeltFramework.Core;

namespace Strategies;

/// <summary>
/// A node of a behaviour graph. Documents set its public fields, and have to set those marked "required". Only a field of type
/// BaseDecisionNode is set by the graph: it links back to the first node in the graph that calls this one.
/// All entities that run the graph share the node, so it must not store anything about one of them.
/// </summary>
public abstract class BaseDecisionNode
{
    public BaseStrategy Graph { get; internal set; } = null!;
}

/// <summary>A step of a chain of nodes. It does something and then calls the next step, if there is one.</summary>
public interface IDecisionNode
{
    void Execute(Entity entity);
}

public interface IGenericNode<out T>
{
    T Value(Entity entity);
}

/// <remarks>The value is calculated again with each call.</remarks>
[Documentation("Strategy", "Zelt", "A node that others ask for a value")]
public abstract class GenericNode<T> : BaseDecisionNode, IGenericNode<T>
{
    public abstract T Value(Entity entity);
}

/// <summary>A step that is followed by one other node.</summary>
public abstract class InterDecision : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? parent;
    public required IDecisionNode Next;

    public void Execute(Entity entity)
    {
        Run(entity);
        Next.Execute(entity);
    }

    public abstract void Run(Entity entity);
}

/// <summary>A question that is followed by a different node for each answer.</summary>
public abstract class DilemmaDecision : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? Input;
    public required IDecisionNode Positive;
    public required IDecisionNode Negative;

    public void Execute(Entity entity) => (Decide(entity) ? Positive : Negative).Execute(entity);

    public abstract bool Decide(Entity entity);
}

/// <summary>The last step of a chain of nodes.</summary>
public abstract class FinalDecision : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? node;

    public void Execute(Entity entity) => Run(entity);

    public abstract void Run(Entity entity);
}
