using System.Numerics;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>A touch beside the panel closes this window, but not the one of a battle, which would go on by mistake.</remarks>
[Documentation("UI", "The settings window of the lobby")]
public sealed class SettingsWindowSystem : BaseOptionsWindowSystem<SettingsWindowMonoComponent>
{
    public override void InitSystem()
    {
        base.InitSystem();
        View.Outside.PointerClick += Close;
    }

    /// <summary>The picture is seen, and can be touched, for a moment longer.</summary>
    public override void Dispose()
    {
        if (View is not null) // it may never have started
            View.Outside.PointerClick -= Close;
        base.Dispose();
    }

    private void Close(Vector2 place) => ClosePauseWindow();
}
