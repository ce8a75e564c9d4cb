using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Desktop;

/// <summary>Goes on where the game waits for a comic or the map, as long as it has none.</summary>
internal sealed class WindowStandIn : Script
{
    protected override void Update()
    {
        if (!EntityManager.IsAlive || EntityManager.GetSingleComponent<GameStateComponent>() is not { } game)
            return;

        switch (game.CurrentState)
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
        }
    }
}
