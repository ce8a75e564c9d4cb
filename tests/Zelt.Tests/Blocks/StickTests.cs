using System.Numerics;
using Components;
using Zelt.Tests.Content;
using Zelt.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Zelt.Tests.Input;

/// <summary>A stick with a way of 100 pixels, at rest around (300, 300).</summary>
public sealed class StickTests : IDisposable
{
    private static readonly Vector2 rest = new(300, 300), finger = new(500, 700);

    private readonly GameFolder folder = new();
    private StartedGame game = null!;
    private StickWidget stick = null!;
    private StickInputSystem input = null!;
    private InputAction move = null!;

    private Vector2 Knob => stick.Host.Position.AsVector2() - stick.Center;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
        game.Complaints.AssertNone();
    }

    [Fact]
    public void A_stick_comes_under_the_finger_and_goes_home_after_it()
    {
        Start();
        Touch(finger);
        Assert.Equal((finger, Vector2.Zero, Vector2.Zero), (stick.Center, Knob, stick.Delta));

        Touch(finger + new Vector2(1, 0));
        Assert.Equal(new Vector2(0.01f, 0), stick.Delta);
        Touch(finger + new Vector2(50, 0), frames: 10);
        Assert.Equal((finger, new Vector2(50, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0)), (stick.Center, Knob, stick.Delta, move.Value));

        // The base comes after the finger, a pixel in a frame, until it is near enough.
        Touch(finger + new Vector2(130, 0), frames: 10);
        Assert.Equal((finger + new Vector2(10, 0), new Vector2(100, 0), Vector2.UnitX), (stick.Center, Knob, stick.Delta));
        game.Frames(40);
        Assert.Equal((finger + new Vector2(30, 0), new Vector2(100, 0)), (stick.Center, Knob));

        Touch(finger, down: false);
        Assert.Equal((rest, Vector2.Zero, Vector2.Zero), (stick.Center, Knob, stick.Delta));
        game.Frames(1);
        Assert.Equal(Vector2.Zero, move.Value);
    }

    [Fact]
    public void A_fixed_stick_stays()
    {
        Start(more: """ "fixedPosition": true """);
        Touch(rest);
        Touch(rest + new Vector2(0, 250), frames: 5);
        Assert.Equal((rest, new Vector2(0, 100), Vector2.UnitY), (stick.Center, Knob, stick.Delta));
        Touch(rest, down: false);
        Assert.Equal((rest, Vector2.Zero, Vector2.Zero), (stick.Center, Knob, stick.Delta));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stick_lets_go_of_a_finger_that_it_cannot_follow(bool isPinched)
    {
        Start();
        Touch(finger);
        Touch(finger + new Vector2(50, 0));
        if (isPinched)
        {
            input.IsPinched = true;
            game.Frames(1);
        }
        else
        {
            input.Actor!.SceneObject.Get<StickPanelWidget>()!.Enabled = false;
            Touch(finger, down: false);
            Assert.NotEqual(Vector2.Zero, stick.Delta);
            game.Frames(1);
        }

        Assert.Equal((rest, Vector2.Zero, Vector2.Zero), (stick.Center, Knob, stick.Delta));
    }

    [Fact]
    public void A_stick_that_is_put_away_in_use_comes_back_at_rest()
    {
        Start();
        Touch(finger);
        Touch(finger + new Vector2(50, 0));
        var actor = input.Actor!;
        actor.Entity!.Dispose();
        actor.SceneObject.Active = false;
        actor.SceneObject.Active = true;
        Assert.Equal((rest, Vector2.Zero, Vector2.Zero), (stick.Center, Knob, stick.Delta));
    }

    private void Start(string more = "")
    {
        folder["input.json"] = """{ "Player": { "Move": "screen/move" } }""";
        folder["ui/Stick.json"] = $$"""
            { "rect": [540, 960, 1080, 1920],
              "scripts": { "Canvas": {}, "Actor": {}, "StickPanelWidget": {}, "DragJoystickControl": { "controlPathInternal": "screen/move" } },
              "children": [{ "name": "Base", "rect": [300, 300, 240, 240], "children": [
                { "name": "Knob", "rect": [300, 300, 90, 90], "scripts": { "StickWidget": { {{more}} } } }] }] }
            """;
        game = new StartedGame(folder.Load()).Frames(1);
        move = game.Engine.Assets.Get<InputActions>("input").Maps[0].Actions[0];
        move.Enable();

        var actor = game.Engine.Assets.Get<ObjectTemplate>("ui/Stick").Instantiate(game.Engine).Get<Actor>()!;
        stick = actor.SceneObject.GetInTree<StickWidget>()!;
        actor.InitActorWithoutEntity();
        actor.Entity!.AddComponent<StickTagComponent>();
        actor.Entity!.AddComponent<RadiusComponent>().Radius = 100;
        actor.Entity!.AddZeltSystem(new StickFollowSystem());
        actor.Entity!.AddZeltSystem(input = new StickInputSystem());
        actor.InitEntity();
    }

    private void Touch(Vector2 place, bool down = true, int frames = 1)
    {
        game.Engine.Input.Feed(1, place, down);
        game.Frames(frames);
    }
}
