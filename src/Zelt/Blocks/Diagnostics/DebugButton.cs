using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Shows a button to testers only. It must not stand on the button itself, since a hidden object sleeps.</summary>
public sealed class DebugButton : Script
{
    [Stored] private SceneObject debugButton = null!;

    protected override void Update() => debugButton.Active = EntityManager.GetSingleComponent<DebugTagComponent>() is not null;
}
