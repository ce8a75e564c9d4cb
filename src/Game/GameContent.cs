using Components;
using SceneEngine;
using Tweens;

namespace ZeltFramework.Engine;

/// <summary>Says what the game's documents may contain.</summary>
public static class GameContent
{
    public static ContentRules Rules()
    {
        var rules = ZeltContent.Rules();
        rules.AddTypes(typeof(GameContent).Assembly);
        rules.AddFile<FadeParamsBluePrint>("hitFlash");
        rules.AddFolder<TutorialDataBluePrint>("tutorial");
        rules.AddFolder<LocationConfigBluePrint>("locations", label: LocationInfoComponent.LocationConfigs);
        return rules;
    }
}
