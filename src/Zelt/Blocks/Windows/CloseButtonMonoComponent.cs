using Commands;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Makes the button on this object hide the window that contains it.</summary>
public sealed class CloseButtonMonoComponent : Script
{
    protected override void Awake() => Host.Get<Button>()!.Clicked += () => Host.GetInParents<Actor>()!.Command(new HideUICommand());
}
