using Components;
using Game.Tests.Content;
using SceneEngine;
using ZeltFramework.Core;

namespace Game.Tests.Views;

public class ScenarioTests
{
    [Fact]
    public void An_actions_scenarios_play_one_after_another_until_they_are_stopped()
    {
        using var folder = new GameFolder();
        folder["identifiers.json"] = """{ "ActionIdentifier": ["Appearance", "Upgrade"] }""";
        folder["scenarios/First.json"] = """
            { "ActionIdentifier": "Appearance", "Animations": [
              { "type": "ScaleStep", "StartScale": 0, "Target": 2, "Duration": 0.1 },
              { "type": "IntervalStep", "Interval": 0.3, "JoinOrAppend": "Join" } ] }
            """;
        folder["scenarios/Second.json"] = """
            { "ActionIdentifier": "Appearance", "Animations": [{ "type": "ScenarioReferenceStep", "AnimationScenario": "Upgrade" }] }
            """;
        folder["scenarios/Other.json"] = """
            { "ActionIdentifier": "Upgrade", "Animations": [{ "type": "ScaleStep", "Target": 4, "Duration": 0.1 }] }
            """;
        folder["views/Thing.json"] = """{ "scripts": { "TweenSequencer": { "SequenceScenario": ["First", "Second", "Other"] } } }""";
        using var engine = new GameEngine(assets: folder.Load());
        var thing = engine.Assets.Get<ObjectTemplate>("views/Thing").Instantiate(engine);
        var sequencer = thing.Get<TweenSequencer>()!;
        var played = 0;

        sequencer.Play(ActionIdentifierMap.Appearance, () => played++);
        Assert.Equal((0, 2, 2, 4, 1), (Size(0), Size(6), Size(11), Size(7), played));

        sequencer.Play(ActionIdentifierMap.Appearance, () => played++);
        var wait = sequencer.PlayAsync(ActionIdentifierMap.Upgrade);
        Size(10);
        Assert.True(wait.IsCompletedSuccessfully);
        sequencer.Stop();
        Assert.Equal((Size(0), 1), (Size(60), played));

        PlayAgain();
        thing.Active = false;
        Assert.Equal((2, 4), (played, Size(0)));

        void PlayAgain()
        {
            sequencer.Play(ActionIdentifierMap.Upgrade, () =>
            {
                played++;
                PlayAgain();
            });
        }

        float Size(int frames)
        {
            for (var i = 0; i < frames; i++)
                engine.Step();
            return thing.LocalScale.X;
        }
    }
}
