using SceneEngine;

namespace Components;

public sealed class WinWindowMonoComponent : Script
{
    [Stored] private Button nextButton = null!;

    public Button NextButton => nextButton;
}

public sealed class LoseWindowMonoComponent : Script
{
    [Stored] private Button nextButton = null!;
    [Stored] private Label coinsCollectedText = null!;

    public Button NextButton => nextButton;

    public Label CoinsCollectedText => coinsCollectedText;
}
