using SceneEngine;

namespace Components;

public sealed class AppVersionWidget : Script
{
    [Stored] private Label textField = null!;

    protected override void Awake() => textField.Text = "ver " + Engine.Platform.Version;
}
