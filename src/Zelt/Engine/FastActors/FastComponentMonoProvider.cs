using Components;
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

/// <summary>For views that list all components of their entity. The <see cref="FastActor"/> enters itself in any case.</summary>
public sealed class FastActorProviderFastProvider : FastComponentMonoProvider<FastActorProvider>;
