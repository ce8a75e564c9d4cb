using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Tutorial", "Player", "How far the player has been shown the game, and what they have done at least once")]
[JSONZeltSerialize]
public sealed class PlayerTutorialProgressComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int CurrentStep;
    public bool ShowTutorial;
    public bool IsGrenadeAbilityUsedFirstTime;
    public bool IsBoughtTowerBlockFirstTime;
    public bool IsUpgradedEnergyFirstTime;
    public bool IsBoughtSawWeaponFirstTime;
    public bool IsSawUltimateAbilityUsedFirstTime;
    public bool IsPlayerMovedBlockFirstTime;
}
