using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Desktop;

/// <summary>Goes on where the game waits for a window, as long as it has none.</summary>
internal sealed class WindowStandIn : Script
{
    private const float LobbySeconds = 3;

    private int state;
    private double since;

    protected override void Update()
    {
        if (!EntityManager.IsAlive || EntityManager.GetSingleComponent<GameStateComponent>() is not { } game)
            return;

        if (game.CurrentState != state)
            (state, since) = (game.CurrentState, Engine.Clock.Now);

        switch (state)
        {
            case GameStateIdentifierMap.IntroComicsState:
                EntityManager.Command(new IntroPassedCommand());
                break;
            case GameStateIdentifierMap.MiniComicsState:
                EntityManager.Command(new MiniComicsPassedCommand());
                break;
            case GameStateIdentifierMap.GlobalMapState:
                EntityManager.Command(new GlobalMapAnimationCompleteCommand());
                break;
            case GameStateIdentifierMap.LoseState:
                EntityManager.Command(new EndGameStateCommand(GameStateIdentifierMap.LoseState));
                break;
            case GameStateIdentifierMap.WaitForStartBattleState when Engine.Clock.Now - since >= LobbySeconds:
                EntityManager.Command(new StartGameCommand());
                break;
        }
    }
}
