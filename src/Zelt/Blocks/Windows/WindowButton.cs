using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Makes the button on this object show a window.</summary>
public sealed class WindowButton : Script
{
    [Stored, ShownWindow] private UIIdentifier window = null!;

    protected override void Awake() => Host.Get<Button>()!.Clicked += () => EntityManager.Command(new ShowUICommand { UIViewType = window.Id });
}
