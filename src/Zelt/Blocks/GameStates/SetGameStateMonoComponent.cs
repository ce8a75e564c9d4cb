using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Changes the game's state, whatever the current one is, when the button on this object is pressed.</summary>
public sealed class SetGameStateMonoComponent : Script
{
    [Stored] private GameStateIdentifier gameState = null!;

    public void SetGameState() => EntityManager.Command(new ForceGameStateTransitionGlobalCommand { GameState = gameState.Id });

    protected override void Awake()
    {
        if (Host.Get<Button>() is { } button)
            button.Clicked += SetGameState;
    }
}
