using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Gives its window another picture and title when the player has left the battle: the hero has not fallen.</summary>
public sealed class TurnedBack : Script
{
    [Stored] private Image picture = null!;
    [Stored] private Sprite sign = null!;
    [Stored] private Label title = null!;
    [Stored] private string words = "";

    protected override void Awake()
    {
        if (EntityManager.GetSingleComponent<BattleOutcomeComponent>()?.Outcome != BattleOutcome.Left)
            return;

        picture.Sprite = sign;
        title.Text = words;
    }
}
