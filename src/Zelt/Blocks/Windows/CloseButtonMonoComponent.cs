using Commands;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The button beside it hides the window in which it lies.</summary>
public sealed class CloseButtonMonoComponent : Script
{
    protected override void Awake() => Host.Get<Button>()!.Clicked += () => Host.GetInParents<Actor>()!.Command(new HideUICommand());
}
