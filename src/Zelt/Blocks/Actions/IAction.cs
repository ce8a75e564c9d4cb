namespace ZeltFramework.Core;

/// <summary>Something that can be done with an entity. Designers choose and configure actions in documents.</summary>
public interface IAction
{
    void Action(Entity entity);
}

/// <summary>An action that takes time.</summary>
public interface IAsyncAction
{
    Task ActionAsync(Entity to, Entity from, CancellationToken cancellationToken);
}
