using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Tells the default world when the window gets or loses the focus, or is minimised or restored.</summary>
public sealed class ApplicationSetter : Script
{
    protected override void OnFocus(bool hasFocus)
    {
        ZeltDebug.Log($"Focus status: {hasFocus}");
        if (EntityManager.IsAlive)
            EntityManager.Command(new ApplicationFocusChangedCommand { HasFocus = hasFocus });
    }

    protected override void OnPause(bool isPaused)
    {
        ZeltDebug.Log($"Pause status: {isPaused}");
        if (EntityManager.IsAlive)
            EntityManager.Command(new ApplicationPauseChangedCommand { IsPaused = isPaused });
    }
}
