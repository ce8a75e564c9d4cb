using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <inheritdoc cref="ActionBluePrint"/>
public abstract class AsyncActionBluePrint : Asset
{
    public abstract IAsyncAction GetAction();
}

/// <inheritdoc cref="ActionBluePrint{T}"/>
public abstract class AsyncActionBluePrint<T> : AsyncActionBluePrint where T : class, IAsyncAction, new()
{
    private readonly T action = new();

    public override IAsyncAction GetAction() => action;

    protected override void Read(DocumentValue document) => document.Fill(action);
}
