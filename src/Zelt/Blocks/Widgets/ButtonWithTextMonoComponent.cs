using SceneEngine;

namespace Components;

// A button together with its label.

public sealed class ButtonWithTextMonoComponent : Script
{
    [Stored] private Button button = null!;
    [Stored] private Label text = null!;

    public Button Button => button;

    public Label Text => text;
}
