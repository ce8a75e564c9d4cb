using ZeltFramework.Core;

namespace Commands;

[Documentation("Abilities", "Tells the entity that carries the weapon what the weapon has done")]
public struct WeaponExecutedAbilityCommand : ICommand
{
    public int AbilityTypeId;
}

[Documentation("Abilities", "The entity begins an attack")]
public struct AttackBeginCommand : ICommand;

[Documentation("Animation", "The saw disc warms up, or runs as usual")]
public struct WarmupAnimationCommand : ICommand
{
    public bool Enable;
}
