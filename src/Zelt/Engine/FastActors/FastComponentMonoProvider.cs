using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Lets a view's document define a component for the entity of the <see cref="FastActor"/> on the same object.</summary>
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

/// <summary>For views that list all components of their entity. The <see cref="FastActor"/> adds this component anyway.</summary>
public sealed class FastActorProviderFastProvider : FastComponentMonoProvider<FastActorProvider>;
