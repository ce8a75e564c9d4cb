using Commands;
using Components;
using Helpers;
using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace DevTools;

// Each of these scripts lets a button change the running game: the button on its own object, or the one in its field "button".

public sealed class AddGoldButtonTest : Script
{
    private const int Gold = 1000;

    protected override void Awake() => Host.Get<Button>()!.Clicked += ReloadReact;

    private static void ReloadReact()
    {
        if (EntityManager.GetSingleComponent<PlayerGoldComponent>() is not { } gold)
            return;

        gold.ChangeValue(Gold);
        EntityManager.Command(new UpdateVisualRewardCounterCommand { CounterID = CounterIdentifierContainerMap.Gold, Amount = Gold });
    }
}

/// <summary>Deletes the saved game. The running game keeps what it has, and saves it again.</summary>
public sealed class DeleteSaveButtonTest : Script
{
    protected override void Awake() => Host.Get<Button>()!.Clicked += ReloadReact;

    private static void ReloadReact()
    {
        // File.Delete throws when the folder is missing, as it is before the first save.
        if (File.Exists(PlayerLoadSaveSystem.SavePath))
            File.Delete(PlayerLoadSaveSystem.SavePath);
    }
}

public sealed class HideUIButtonTest : Script
{
    [Stored] private SceneObject uiToHide = null!;

    protected override void Awake() => Host.Get<Button>()!.Clicked += SwitchUI;

    private void SwitchUI() => uiToHide.Active = !uiToHide.Active;
}

public sealed class ReloadButtonTest : Script
{
    protected override void Awake() => Host.Get<Button>()!.Clicked += ReloadReact;

    private static void ReloadReact() =>
        EntityManager.Command(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.ResetLocationState });
}

/// <summary>Makes the tower use one of its abilities.</summary>
public sealed class TestAbilityButton : Script
{
    [Stored] private Button button = null!;
    [Stored, EntityContainerIDDropDown(nameof(AbilityTagComponent))] private int abilityIndex = 0;

    protected override void Awake() => button.Clicked += AbilityReact;

    private void AbilityReact() =>
        EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.Command(
            new ExecuteAbilityByIDCommand { AbilityIndex = abilityIndex, Enable = true });
}
