namespace ZeltFramework.Core;

/// <summary>A small thing to do with an entity, set up by a designer.</summary>
public interface IAction
{
    void Action(Entity entity);
}

/// <summary>The same for things that take time.</summary>
public interface IAsyncAction
{
    Task ActionAsync(Entity to, Entity from, CancellationToken cancellationToken);
}
