using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A fast component as a view's document writes it, for the entity of the <see cref="FastActor"/> beside it.</summary>
public abstract class FastComponentMonoProvider : Script
{
    public abstract void AddComponent(in FastEntity fastEntity);
}

/// <inheritdoc/>
public abstract class FastComponentMonoProvider<T> : FastComponentMonoProvider where T : struct, IFastComponent
{
    public T Component;

    public override void AddComponent(in FastEntity fastEntity) => fastEntity.AddComponent(Component);
}
