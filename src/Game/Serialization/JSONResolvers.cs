using Components;
using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

// What the player's save keeps of each component. The names of types and members stand in players' files, and a file in which one is
// missing counts as damaged: a member that comes later must not be required.

public struct EnergyLevelComponentJSONResolver : IJSONResolver<EnergyLevelComponent, EnergyLevelComponentJSONResolver>
{
    public required int Value;

    public static EnergyLevelComponentJSONResolver In(EnergyLevelComponent data) => new() { Value = data.Value };

    public readonly void Out(EnergyLevelComponent data) => data.Value = Value;
}

/// <summary>Health is always full when a game begins.</summary>
public struct HealthComponentJSONResolver : IJSONResolver<HealthComponent, HealthComponentJSONResolver>
{
    public static HealthComponentJSONResolver In(HealthComponent data) => default;

    public readonly void Out(HealthComponent data)
    {
    }
}

public struct MaxCollectedGoldFromLocationComponentJSONResolver :
    IJSONResolver<MaxCollectedGoldFromLocationComponent, MaxCollectedGoldFromLocationComponentJSONResolver>
{
    public required int Value;

    public static MaxCollectedGoldFromLocationComponentJSONResolver In(MaxCollectedGoldFromLocationComponent data) =>
        new() { Value = data.Value };

    public readonly void Out(MaxCollectedGoldFromLocationComponent data) => data.Value = Value;
}

public struct PlayerGoldComponentJSONResolver : IJSONResolver<PlayerGoldComponent, PlayerGoldComponentJSONResolver>
{
    public required int value;

    public static PlayerGoldComponentJSONResolver In(PlayerGoldComponent data) => new() { value = data.Value };

    public readonly void Out(PlayerGoldComponent data) => data.SetValue(value);
}

public struct PlayerGoldRewardUnlockTimeComponentJSONResolver :
    IJSONResolver<PlayerGoldRewardUnlockTimeComponent, PlayerGoldRewardUnlockTimeComponentJSONResolver>
{
    public required DateTime value;

    public static PlayerGoldRewardUnlockTimeComponentJSONResolver In(PlayerGoldRewardUnlockTimeComponent data) =>
        new() { value = data.value };

    public readonly void Out(PlayerGoldRewardUnlockTimeComponent data) => data.value = value;
}

public struct PlayerProgressComponentJSONResolver : IJSONResolver<PlayerProgressComponent, PlayerProgressComponentJSONResolver>
{
    public required int Value;

    public static PlayerProgressComponentJSONResolver In(PlayerProgressComponent data) => new() { Value = data.Value };

    public readonly void Out(PlayerProgressComponent data) => data.Value = Value;
}

public struct PlayerTutorialProgressComponentJSONResolver :
    IJSONResolver<PlayerTutorialProgressComponent, PlayerTutorialProgressComponentJSONResolver>
{
    public required int CurrentStep;
    public required bool ShowTutorial;

    public static PlayerTutorialProgressComponentJSONResolver In(PlayerTutorialProgressComponent data) =>
        new() { CurrentStep = data.CurrentStep, ShowTutorial = data.ShowTutorial };

    public readonly void Out(PlayerTutorialProgressComponent data) =>
        (data.CurrentStep, data.ShowTutorial) = (CurrentStep, ShowTutorial);
}

public struct TowerStateComponentJSONResolver : IJSONResolver<TowerStateComponent, TowerStateComponentJSONResolver>
{
    public required Dictionary<int, BlockData>? BlocksData;

    public static TowerStateComponentJSONResolver In(TowerStateComponent data) => new() { BlocksData = new(data.BlocksData) };

    public readonly void Out(TowerStateComponent data) => data.BlocksData = BlocksData ?? [];
}

public struct TutorialInfoComponentJSONResolver : IJSONResolver<TutorialInfoComponent, TutorialInfoComponentJSONResolver>
{
    public required bool IsFirstBattlePassed;

    public static TutorialInfoComponentJSONResolver In(TutorialInfoComponent data) => new() { IsFirstBattlePassed = data.IsFirstBattlePassed };

    public readonly void Out(TutorialInfoComponent data) => data.IsFirstBattlePassed = IsFirstBattlePassed;
}

public struct SoundVolumeComponentJSONResolver : IJSONResolver<SoundVolumeComponent, SoundVolumeComponentJSONResolver>
{
    public required bool IsSoundOn;

    public static SoundVolumeComponentJSONResolver In(SoundVolumeComponent data) => new() { IsSoundOn = data.IsSoundOn };

    public readonly void Out(SoundVolumeComponent data) => data.IsSoundOn = IsSoundOn;
}
