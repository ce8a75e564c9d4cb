using Components;
using Zelt.Tests.Content;
using SceneEngine;
using ZeltFramework.Core;

namespace Zelt.Tests.Views;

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

    [Fact]
    public void A_scenario_can_change_all_that_is_seen_of_a_view()
    {
        using var folder = new GameFolder();
        folder["identifiers.json"] = """{ "ActionIdentifier": ["Appearance"] }""";
        folder["scenarios/All.json"] = """
            { "ActionIdentifier": "Appearance", "Animations": [
              { "type": "AnimationsStep", "Animations": [
                { "type": "RotationStep", "Target": [0, 0, 90], "Duration": 0.1 },
                { "type": "MoveStep", "Start": [1, 1], "Target": [2, 3], "Duration": 0.1 }] },
              { "type": "AnimationsStep", "JoinOrAppend": "Join", "Animations": [
                { "type": "ColourStep", "Target": "#102030", "Duration": 0.1 },
                { "type": "FillStep", "Start": 1, "Target": 0.5, "Duration": 0.1 }] },
              { "type": "FadeStep", "JoinOrAppend": "Join", "Target": 0.25, "Duration": 0.2 } ] }
            """;
        folder["views/Thing.json"] = """{ "scripts": { "SpriteRenderer": {}, "TweenSequencer": { "SequenceScenario": ["All"] } } }""";
        folder["ui/Thing.json"] = """
            { "rect": [0, 0, 10, 10], "scripts": { "Image": {}, "CanvasGroup": {}, "TweenSequencer": { "SequenceScenario": ["All"] } } }
            """;
        using var engine = new GameEngine(assets: folder.Load());
        var thing = engine.Assets.Get<ObjectTemplate>("views/Thing").Instantiate(engine);
        var widget = engine.Assets.Get<ObjectTemplate>("ui/Thing").Instantiate(engine, engine.Scene.Create("page").Add<Canvas>().Host);
        thing.Get<TweenSequencer>()!.Play(ActionIdentifierMap.Appearance);
        widget.Get<TweenSequencer>()!.Play(ActionIdentifierMap.Appearance);
        for (var i = 0; i < 13; i++)
            engine.Step();

        var colour = new Colour(0x10, 0x20, 0x30);
        Assert.Equal((90, new(2, 3, 0), colour), (MathF.Round(thing.Angles.Z), thing.LocalPosition, thing.Get<SpriteRenderer>()!.Colour));
        Assert.Equal((90, new(2, 3), colour), (MathF.Round(widget.Angles.Z), widget.Get<CanvasRect>()!.AnchoredPosition, widget.Get<Image>()!.Colour));
        Assert.Equal((0.5f, 0.25f), (widget.Get<Image>()!.Fill, widget.Get<CanvasGroup>()!.Alpha));
    }
}
