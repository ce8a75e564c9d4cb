using SceneEngine;

namespace Components;

// Buttons as the systems of their windows know them.

public sealed class ButtonWithTextMonoComponent : Script
{
    [Stored] private Button button = null!;
    [Stored] private Label text = null!;

    public Button Button => button;

    public Label Text => text;
}
