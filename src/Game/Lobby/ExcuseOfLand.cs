using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Why something is closed: in each land for another reason.</summary>
public sealed class ExcuseOfLand : Script
{
    /// <summary>The first is for the land where the story begins. It never comes back there, but the others return in turn.</summary>
    [Stored] private string[] excuses = [];

    protected override void OnEnable()
    {
        var progress = EntityManager.GetSingleComponent<PlayerProgressComponent>()?.Value ?? 0;
        var land = EntityManager.GetSingleComponent<LocationInfoComponent>()?.GetPlace(progress) ?? progress;
        Host.Get<Label>()!.Text = excuses[land == 0 ? 0 : 1 + (land - 1) % (excuses.Length - 1)];
    }
}
