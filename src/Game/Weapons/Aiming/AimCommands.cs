using ZeltFramework.Core;

namespace Commands;

[Documentation("Weapon", "Player", "Shows or hides the line along which the player aims")]
public struct SetManualAimVisualCommand : IGlobalCommand
{
    public bool IsEnable;
}
