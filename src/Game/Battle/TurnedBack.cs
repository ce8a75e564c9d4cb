using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Whoever left the battle has not fallen: the window has another picture and title while the hero lives.</summary>
public sealed class TurnedBack : Script
{
    [Stored] private Image picture = null!;
    [Stored] private Sprite hero = null!;
    [Stored] private Label title = null!;
    [Stored] private string words = "";

    protected override void Awake()
    {
        if (!(EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner).IsAliveAndNotDead())
            return;

        picture.Sprite = hero;
        title.Text = words;
    }
}
