using Components;

namespace ZeltFramework.Serialize;

// What the player's save keeps of each component. The names of types and members stand in players' files, and a file in which one is
// missing counts as damaged: a member that comes later must not be required.
//
// A file that somebody has changed may hold any number. None is less than nothing, and from a place or a level the game counts on.

public struct EnergyLevelComponentJSONResolver : IResolver<EnergyLevelComponentJSONResolver, EnergyLevelComponent>
{
    public required int Value;

    public static EnergyLevelComponentJSONResolver In(EnergyLevelComponent data) => new() { Value = data.Value };

    public readonly void Out(ref EnergyLevelComponent data) => data.Value = Math.Clamp(Value, 0, int.MaxValue / 2);
}

/// <summary>Health is always full when a game begins.</summary>
public struct HealthComponentJSONResolver : IEmptyResolver<HealthComponentJSONResolver, HealthComponent>;

public struct MaxCollectedGoldFromLocationComponentJSONResolver :
    IResolver<MaxCollectedGoldFromLocationComponentJSONResolver, MaxCollectedGoldFromLocationComponent>
{
    public required int Value;

    public static MaxCollectedGoldFromLocationComponentJSONResolver In(MaxCollectedGoldFromLocationComponent data) =>
        new() { Value = data.Value };

    public readonly void Out(ref MaxCollectedGoldFromLocationComponent data) => data.Value = Math.Max(0, Value);
}

public struct PlayerGoldComponentJSONResolver : IResolver<PlayerGoldComponentJSONResolver, PlayerGoldComponent>
{
    public required int value;

    public static PlayerGoldComponentJSONResolver In(PlayerGoldComponent data) => new() { value = data.Value };

    public readonly void Out(ref PlayerGoldComponent data) => data.SetValue(Math.Max(0, value));
}

public struct PlayerGoldRewardUnlockTimeComponentJSONResolver :
    IResolver<PlayerGoldRewardUnlockTimeComponentJSONResolver, PlayerGoldRewardUnlockTimeComponent>
{
    public required DateTime value;

    public static PlayerGoldRewardUnlockTimeComponentJSONResolver In(PlayerGoldRewardUnlockTimeComponent data) =>
        new() { value = data.value };

    public readonly void Out(ref PlayerGoldRewardUnlockTimeComponent data) => data.value = value;
}

public struct PlayerProgressComponentJSONResolver : IResolver<PlayerProgressComponentJSONResolver, PlayerProgressComponent>
{
    public required int Value;

    public static PlayerProgressComponentJSONResolver In(PlayerProgressComponent data) => new() { Value = data.Value };

    public readonly void Out(ref PlayerProgressComponent data) => data.Value = Math.Clamp(Value, 0, int.MaxValue / 2);
}

public struct PlayerTutorialProgressComponentJSONResolver :
    IResolver<PlayerTutorialProgressComponentJSONResolver, PlayerTutorialProgressComponent>
{
    public required int CurrentStep;
    public required bool ShowTutorial;

    public static PlayerTutorialProgressComponentJSONResolver In(PlayerTutorialProgressComponent data) =>
        new() { CurrentStep = data.CurrentStep, ShowTutorial = data.ShowTutorial };

    public readonly void Out(ref PlayerTutorialProgressComponent data) =>
        (data.CurrentStep, data.ShowTutorial) = (CurrentStep, ShowTutorial);
}

public struct TowerStateComponentJSONResolver : IResolver<TowerStateComponentJSONResolver, TowerStateComponent>
{
    public required Dictionary<int, BlockData>? BlocksData;

    public static TowerStateComponentJSONResolver In(TowerStateComponent data) => new() { BlocksData = new(data.BlocksData) };

    public readonly void Out(ref TowerStateComponent data) => data.BlocksData = BlocksData ?? [];
}

public struct TutorialInfoComponentJSONResolver : IResolver<TutorialInfoComponentJSONResolver, TutorialInfoComponent>
{
    public required bool IsFirstBattlePassed;

    public static TutorialInfoComponentJSONResolver In(TutorialInfoComponent data) => new() { IsFirstBattlePassed = data.IsFirstBattlePassed };

    public readonly void Out(ref TutorialInfoComponent data) => data.IsFirstBattlePassed = IsFirstBattlePassed;
}
