using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The asset that holds one action. Everybody who uses the asset shares that action.</summary>
public abstract class ActionBluePrint : Asset
{
    public abstract IAction GetAction();
}

/// <summary>Documents write the action itself: { "type": "ShowHideUIAction", its fields }.</summary>
public abstract class ActionBluePrint<T> : ActionBluePrint where T : class, IAction, new()
{
    private readonly T action = new();

    public override IAction GetAction() => action;

    protected override void Read(DocumentValue document) => document.Fill(action);
}
