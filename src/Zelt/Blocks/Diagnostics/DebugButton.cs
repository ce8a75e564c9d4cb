using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Shows a button to testers only. Put this script on another object than the button, since scripts on hidden objects do not run.
/// </summary>
public sealed class DebugButton : Script
{
    [Stored] private SceneObject debugButton = null!;

    protected override void Update() => debugButton.Active = EntityManager.GetSingleComponent<DebugTagComponent>() is not null;
}
