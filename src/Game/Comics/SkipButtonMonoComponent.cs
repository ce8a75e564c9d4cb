using SceneEngine;

namespace Components;

public sealed class SkipButtonMonoComponent : Script
{
    [Stored] private Button skipButton = null!;

    public Button SkipButton => skipButton;
}
