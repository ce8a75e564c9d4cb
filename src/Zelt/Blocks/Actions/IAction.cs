namespace ZeltFramework.Core;

/// <summary>A small step on an entity that a designer sets up.</summary>
public interface IAction
{
    void Action(Entity entity);
}

/// <summary>A step that takes its time.</summary>
public interface IAsyncAction
{
    Task ActionAsync(Entity to, Entity from, CancellationToken cancellationToken);
}
