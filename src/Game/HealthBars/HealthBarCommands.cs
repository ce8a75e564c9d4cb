using ZeltFramework.Core;

namespace Commands;

[Documentation("UI", "We send this command to ui like bars, with force them to redraw with new values")]
public struct RedrawBarCommand<T> : ICommand where T : struct
{
    public T CurrentValue;
    public T MaxValue;
    public bool ShowValue;
}

[Documentation("HealthBar", "Turns a health bar horizontally or vertically")]
public struct SetHPBarOrientationCommand : ICommand
{
    public bool VerticalBar;
}

[Documentation("HealthBar", "Visual", "A request to show the health bars; no system reacts to it")]
public struct ShowHPBarCommand : IGlobalCommand;
