using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Ten clicks on this invisible button show the switch for the testers' buttons.</summary>
public sealed class InvisibleButton : Script
{
    private const int ClicksToShow = 10;

    [Stored] private Button invisibleButton = null!;
    [Stored] private Button debugButton = null!;

    private int clickCount;
    private bool menuVisible;

    protected override void OnEnable()
    {
        invisibleButton.Clicked += CountClick;
        debugButton.Clicked += SwitchDebugMode;
    }

    protected override void Start()
    {
        menuVisible = EntityManager.GetSingleComponent<DebugTagComponent>() is not null;
        debugButton.Host.Active = menuVisible;
    }

    protected override void OnDisable()
    {
        clickCount = 0;
        invisibleButton.Clicked -= CountClick;
        debugButton.Clicked -= SwitchDebugMode;
    }

    private void CountClick()
    {
        if (++clickCount < ClicksToShow)
            return;

        debugButton.Host.Active = true;
        clickCount = 0;
    }

    private void SwitchDebugMode()
    {
        var player = EntityManager.Default.GetEntityBySingleComponent<PlayerTagComponent>();
        menuVisible = !menuVisible;
        if (menuVisible)
            player.GetOrAddComponent<DebugTagComponent>();
        else
            player.RemoveComponent<DebugTagComponent>();
    }
}
