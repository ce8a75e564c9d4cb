using ZeltFramework.Core;

namespace Commands;

[Documentation("UI", "Player", "Another amount of energy comes in a second")]
public struct RedrawGenerationEnergyUICommand : IGlobalCommand;

[Documentation("Player", "Resources", "Raises the energy that comes in a second")]
public struct UpgradeEnergyCommand : IGlobalCommand;

[Documentation("Player", "Resources", "The player asks for a portion of energy")]
public struct EnergyRewardRequestCommand : IGlobalCommand;
