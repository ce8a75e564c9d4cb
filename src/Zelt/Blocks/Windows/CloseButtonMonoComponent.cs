using Commands;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The button beside it hides the window of the actor.</summary>
public sealed class CloseButtonMonoComponent : Script, IHaveActor
{
    public Actor? Actor { get; set; }

    protected override void Awake() => Host.Get<Button>()!.Clicked += () => Actor!.Command(new HideUICommand());
}
