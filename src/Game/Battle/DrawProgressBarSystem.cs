using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>The bar stands still while a fortress is fought.</remarks>
[Documentation("Visual", "Shows how far the tower has come in its location, and which of its fortresses still stand")]
public sealed class DrawProgressBarSystem : BaseSystem, IHaveActor, IUpdatable
{
    [Single] public CurrentLocationConfigProviderComponent CurrentLocationConfigProviderComponent = null!;
    [Single] public PlayerDistanceComponent PlayerDistanceComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    private const float SecondsOfPulse = 0.35f;

    private readonly List<Image> rewardIcons = [];
    private readonly List<float> stageDistances = [];
    private readonly List<StageProgressContext> stageProgressContexts = [];

    private StageProgressBarDrawer stageProgressBarDrawer = null!;
    private int shownRuins;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        var access = Actor!.SceneObject.Get<UIAccessMonoComponent>()!;
        stageProgressBarDrawer = access.GetGenericComponent<StageProgressBarDrawer>(UIAccessIdentifierMap.Fill)!;
        rewardIcons.Clear();
        foreach (var image in access.Images)
        {
            if (image.UIAccessIdentifier.Id == UIAccessIdentifierMap.RewardIcon)
                rewardIcons.Add(image.Value);
        }

        InitStageProgress();
        DrawRewards();
    }

    public void UpdateLocal()
    {
        if (stageDistances.Count > 0)
            stageProgressBarDrawer.DrawProgress(GetProgress());
        if (shownRuins == BattleOutcomeComponent.FallenFortresses)
            return;

        DrawRewards();
        rewardIcons.ElementAtOrDefault(shownRuins - 1)?.Host.TweenScale(1, SecondsOfPulse, from: 1.5f).Eased(Ease.OutBack);
    }

    public void InitStageProgress()
    {
        stageProgressContexts.Clear();
        var openStages = Stages.Count(stage => stage.EndBlocker.Blocker is null);
        var distance = 0f;
        foreach (var stage in Stages)
        {
            stageProgressContexts.Add(new StageProgressContext
            {
                ProgressWeight = stage.EndBlocker.Blocker is null ? 1f / openStages : 0,
                DistanceRange = new Range { Min = distance, Max = distance + stage.Length },
            });
            distance += stage.Length;
        }
    }

    /// <summary>Shows a fortress or its ruin for each stage that ends at a fortress, as long as there are icons left.</summary>
    public void DrawRewards()
    {
        stageDistances.Clear();
        shownRuins = BattleOutcomeComponent.FallenFortresses;
        var distance = 0f;
        foreach (var stage in Stages)
        {
            distance += stage.Length;
            if (stage.EndBlocker.Blocker is null || stageDistances.Count == rewardIcons.Count)
                continue;

            DrawReward(rewardIcons[stageDistances.Count], stage.Reward.Reward, hasFallen: stageDistances.Count < shownRuins);
            stageDistances.Add(distance);
            distance = 0;
        }

        foreach (var icon in rewardIcons.Skip(stageDistances.Count))
            icon.Host.Active = false;
    }

    /// <summary>0 to 1.</summary>
    public float GetProgress()
    {
        var progress = 0f;
        foreach (var stage in stageProgressContexts)
            progress += stage.GetProgress(PlayerDistanceComponent.Value);

        return progress;
    }

    private StageContainer[] Stages => CurrentLocationConfigProviderComponent.LocationConfig.Stages ?? [];

    private static void DrawReward(Image icon, ActorContainer? reward, bool hasFallen)
    {
        icon.Host.Active = reward is not null;
        if (hasFallen && reward?.GetComponent<RuinIconComponent>() is { } ruin)
            icon.Sprite = ruin.Icon;
        else if (reward?.GetComponent<IconComponent>() is { } fortress)
            icon.Sprite = fortress.Icon;
    }
}
