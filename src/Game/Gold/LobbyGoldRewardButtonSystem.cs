using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>After each reward the player has to wait for the next one. The time counts on while the game is closed.</remarks>
[Documentation("UI", "Player", "Gives gold in the lobby: as much as the best battle of this location brought, but at least a minimum")]
public sealed class LobbyGoldRewardButtonSystem : BaseSystem, IHaveActor, ICustomUpdatable
{
    [Single] public PlayerGoldRewardUnlockTimeComponent PlayerGoldRewardUnlockTimeComponent = null!;
    [Required] public MinimalGoldRewardComponent MinimalGoldRewardComponent = null!;
    [Required] public CooldownComponent CooldownComponent = null!;
    [Required] public SimpleResourceDropRewardComponent SimpleResourceDropRewardComponent = null!;

    private State currentState;
    private UIAccessMonoComponent uiAccessMonoComponent = null!;

    public enum State
    {
        Active = 0,
        Locked = 1,
    }

    public Actor? Actor { get; set; }

    /// <summary>Updates once a second, for the wait is shown in seconds.</summary>
    public float Interval => 1;

    public override void InitSystem()
    {
        uiAccessMonoComponent = Actor!.Parts();
        DrawButton();
        uiAccessMonoComponent.GetButton(UIAccessIdentifierMap.Button)!.Clicked += OnButtonClick;
    }

    /// <summary>UTC, so that the wait stays the same when the player travels to another time zone.</summary>
    private static DateTime Now => GameEngine.Current.Platform.WallClock.GetUtcNow().DateTime;

    public void UpdateCustom()
    {
        if (currentState == State.Locked)
            DrawButton();
    }

    public int GetRewardValue() =>
        Math.Max(EntityManager.GetSingleComponent<MaxCollectedGoldFromLocationComponent>()!.Value, MinimalGoldRewardComponent.value);

    private void DrawButton()
    {
        var left = TimeLeft();
        currentState = left > TimeSpan.Zero ? State.Locked : State.Active;
        var isActive = currentState == State.Active;

        var wait = uiAccessMonoComponent.GetRichTextUGUI(UIAccessIdentifierMap.CooldownText)!;
        wait.Host.Active = !isActive;
        uiAccessMonoComponent.GetRectTransform(UIAccessIdentifierMap.ButtonHolder)!.Host.Active = isActive;
        if (isActive)
            uiAccessMonoComponent.GetRichTextUGUI(UIAccessIdentifierMap.RewardText)!.Text = $"{GetRewardValue()}";
        else
            wait.Text = $"{left.Minutes:D2}:{left.Seconds:D2}";
        Actor!.SetStyle(isActive ? VisualStyleIdentifierMap.Active : VisualStyleIdentifierMap.Locked);
    }

    /// <summary>
    /// The time until the next reward. After a change of the system's clock, it is at most as long as right after a reward.
    /// </summary>
    private TimeSpan TimeLeft()
    {
        var left = PlayerGoldRewardUnlockTimeComponent.value - Now;
        var longest = TimeSpan.FromSeconds(CooldownComponent.Value);
        if (left <= longest)
            return left;

        LockFor(longest);
        return longest;
    }

    /// <summary>Locks the reward, and saves at once: otherwise closing the game would undo the wait.</summary>
    private void LockFor(TimeSpan wait)
    {
        PlayerGoldRewardUnlockTimeComponent.value = Now + wait;
        EntityManager.Command(new SaveCommand());
    }

    private void OnButtonClick()
    {
        if (currentState == State.Locked)
            return;

        SendReward(GetRewardValue());
        LockFor(TimeSpan.FromSeconds(CooldownComponent.Value));
        DrawButton();
    }

    private void SendReward(int amount) => EntityManager.Command(new GlobalResourceRewardCommand
    {
        From = Owner.GetAliveEntity(),
        To = Owner.GetAliveEntity(),
        CounterID = SimpleResourceDropRewardComponent.CounterIdentifierContainer.Id,
        DrawRule = SimpleResourceDropRewardComponent.DrawRuleIdentifier.Id,
        Amount = amount,
    });
}
