using ZeltFramework.Core;

namespace Commands;

[Documentation("Tutorial", "Player", "A stage of the tutorial with this identifier begins or ends")]
public struct TutorialStageCommand : IGlobalCommand
{
    public int Id;
    public bool Active;
}

[Documentation("Tutorial", "Player", "The tutorial is over")]
public struct TutorialFinishedCommand : IGlobalCommand;

[Documentation("Tutorial", "Player", "A step of the tutorial begins; no system sends it, TutorialStageCommand does the work")]
public struct StartTutorialStepCommand : IGlobalCommand
{
    public int CurrentStep;
}

[Documentation("Tutorial", "Player", "Shows or hides the marker of a tutorial that is under way")]
public struct ShowTutorialSelectorCommand : IGlobalCommand
{
    public int Id;
    public bool Active;
}

[Documentation("UI", "Visual", "Shades everything behind the tutorial's canvas")]
public struct ShowBlackOutCommand : ICommand
{
    public bool Active;
}
