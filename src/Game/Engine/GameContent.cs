using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>What the game's documents may contain besides the scene engine's own things.</summary>
public static class GameContent
{
    public static ContentRules Rules()
    {
        var rules = new ContentRules();
        rules.AddTypes(typeof(GameContent).Assembly);
        return rules;
    }
}
