using ZeltFramework.Core;

namespace Commands;

[Documentation("UI", "Player", "The player's energy per second has changed: show it anew")]
public struct RedrawGenerationEnergyUICommand : IGlobalCommand;

[Documentation("Player", "Resources", "A request to raise the player's energy per second; no system reacts to it")]
public struct UpgradeEnergyCommand : IGlobalCommand;

[Documentation("Player", "Resources", "The player has pressed the button that gives energy at once")]
public struct EnergyRewardRequestCommand : IGlobalCommand;
