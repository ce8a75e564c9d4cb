using ZeltFramework.Core;

namespace Commands;

/// <summary>The intro came to its end, or the player skipped it.</summary>
public struct IntroPassedCommand : IGlobalCommand;

public struct MiniComicsPassedCommand : IGlobalCommand;

public struct GlobalMapAnimationCompleteCommand : IGlobalCommand;

/// <summary>A stage of the tutorial with this identifier begins or ends.</summary>
public struct TutorialStageCommand : IGlobalCommand
{
    public int Id;
    public bool Active;
}

public struct TutorialFinishedCommand : IGlobalCommand;

public struct StartTutorialStepCommand : IGlobalCommand
{
    public int CurrentStep;
}

/// <summary>Shows or hides the marker of a tutorial that is under way.</summary>
public struct ShowTutorialSelectorCommand : IGlobalCommand
{
    public int Id;
    public bool Active;
}

/// <summary>Darkens everything behind the tutorial's canvas.</summary>
public struct ShowBlackOutCommand : ICommand
{
    public bool Active;
}
