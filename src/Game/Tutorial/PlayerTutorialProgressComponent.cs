using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Tutorial", "Player", "The step of the tutorial that the player has reached, and what they have done at least once")]
[JSONZeltSerialize]
public sealed class PlayerTutorialProgressComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int CurrentStep;
    public bool ShowTutorial;
    // These are not saved. At the start, the tutorial sets some of them again by what the player owns.
    public bool IsGrenadeAbilityUsedFirstTime;
    public bool IsBoughtTowerBlockFirstTime;
    public bool IsUpgradedEnergyFirstTime;
    public bool IsBoughtSawWeaponFirstTime;
    public bool IsSawUltimateAbilityUsedFirstTime;
    public bool IsPlayerMovedBlockFirstTime;
}
