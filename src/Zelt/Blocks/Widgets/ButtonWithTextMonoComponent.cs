using SceneEngine;

namespace Components;

// Buttons in the form in which the systems of windows use them.

public sealed class ButtonWithTextMonoComponent : Script
{
    [Stored] private Button button = null!;
    [Stored] private Label text = null!;

    public Button Button => button;

    public Label Text => text;
}
