using System.Numerics;
using Commands;
using Components;
using Zelt.Tests.Commands;
using Zelt.Tests.Content;
using Zelt.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Engine;

namespace Zelt.Tests.Input;

/// <summary>Fingers on a pad that is as large as the screen.</summary>
public sealed class TouchScreenTests : IDisposable
{
    private readonly GameFolder folder = new();
    private readonly StartedGame game;
    private readonly Actor actor;
    private readonly TouchScreen pad;
    private readonly List<string> heard = [];

    public TouchScreenTests()
    {
        folder["ui/Pad.json"] = """{ "rect": [540, 960, 1080, 1920], "scripts": { "Canvas": {}, "Actor": {}, "TouchScreen": {} } }""";
        game = new StartedGame(folder.Load()).Frames(1);
        actor = game.Engine.Assets.Get<ObjectTemplate>("ui/Pad").Instantiate(game.Engine).Get<Actor>()!;
        pad = actor.SceneObject.Get<TouchScreen>()!;
        pad.PointerDown += place => heard.Add($"down {place}");
        pad.PointerUp += place => heard.Add($"up {place}");
        pad.PointerClick += place => heard.Add($"click {place}");
        pad.Sweep += (start, way, seconds) => heard.Add($"sweep {start} {way.X:0.00} {way.Y:0.00} {seconds:0.00}");
        pad.Drag += (start, delta) => heard.Add($"drag {start} {delta}");
        pad.Zoom += distance => heard.Add($"zoom {distance:0}");
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
        game.Complaints.AssertNone();
    }

    [Theory]
    [InlineData(0.04f, "click <100, 500>")]
    [InlineData(0.06f, "sweep <100, 500> 0.06 0.00 0.50")]
    public void A_short_way_is_a_click_and_a_long_one_a_sweep(float way, string meaning)
    {
        var end = new Vector2(100 + 1080 * way, 500);
        Touch(1, new(100, 500), frames: 30);
        Lift(1, end);
        Assert.Equal(["down <100, 500>", $"drag <100, 500> {end - new Vector2(100, 500)}", $"up {end}", meaning], heard);
    }

    [Fact]
    public void Every_finger_turns_by_parts_of_the_screens_width()
    {
        var turned = Vector2.Zero;
        pad.RotateHorizontal += right => turned.X += right;
        pad.RotateVertical += up => turned.Y += up;
        Touch(1, new(100, 500));
        Touch(1, new(100, 600));
        Touch(2, new(500, 500));
        Touch(2, new(554, 500));
        Assert.Equal(new Vector2(0.05f, 0.0926f), turned, (wanted, found) => Vector2.Distance(wanted, found) < 0.0001f);
    }

    [Fact]
    public void Two_fingers_zoom_and_three_do_nothing()
    {
        Touch(1, new(400, 500));
        Touch(2, new(600, 500));
        heard.Clear();
        Touch(1, new(390, 500));
        Assert.Empty(heard);
        Touch(2, new(640, 500));
        Touch(1, new(420, 500));
        Assert.Equal(["zoom 40", "zoom -30"], heard);

        Touch(3, new(800, 800));
        heard.Clear();
        Touch(1, new(430, 500));
        Lift(3, new(800, 800));
        heard.Clear();
        Touch(1, new(440, 500));
        Touch(1, new(450, 500));
        Assert.Equal(["zoom -10"], heard);
        Lift(2, new(640, 500));
        heard.Clear();
        Touch(1, new(440, 500));
        Assert.Equal(["drag <400, 500> <-10, 0>"], heard);
    }

    [Fact]
    public void An_eleventh_finger_is_none()
    {
        for (var finger = 1; finger <= 11; finger++)
            Touch(finger, new(finger * 50, 500));
        Assert.Equal(10, heard.Count);
        Lift(11, new(550, 500));
        Assert.Equal(10, heard.Count);
        for (var finger = 1; finger <= 10; finger++)
            Lift(finger, new(finger * 50, 500));
        Assert.Equal(30, heard.Count);
    }

    [Fact]
    public void A_pad_that_was_hidden_has_forgotten_its_fingers()
    {
        Touch(1, new(100, 500));
        actor.SceneObject.Active = false;
        Lift(1, new(100, 500));
        actor.SceneObject.Active = true;
        Touch(2, new(100, 500));
        heard.Clear();
        Touch(2, new(150, 500));
        Assert.Equal(["drag <100, 500> <50, 0>"], heard);
    }

    [Fact]
    public void The_game_hears_of_drags_and_zooms_as_long_as_the_entity_lives()
    {
        Ear.On<ScreenDragCommand>(command => heard.Add($"dragged {command.Delta}"));
        Ear.On<ScreenZoomCommand>(command => heard.Add($"zoomed {command.Value:0}"));
        actor.InitActorWithoutEntity();
        actor.Entity!.AddZeltSystem(new TouchScreenSystem());
        actor.InitEntity();
        Touch(1, new(100, 500));
        Touch(1, new(100, 520));
        Touch(2, new(200, 520));
        Touch(2, new(210, 520));
        Touch(2, new(230, 520));
        Assert.Equal(["dragged <0, 20>", "zoomed 20"], heard.Where(line => line.Contains("ed ")));

        actor.Dispose();
        heard.Clear();
        Touch(2, new(240, 520));
        Assert.Equal(["zoom 10"], heard);
    }

    private void Touch(int finger, Vector2 place, int frames = 1)
    {
        game.Engine.Input.Feed(finger, place, down: true);
        game.Frames(frames);
    }

    private void Lift(int finger, Vector2 place)
    {
        game.Engine.Input.Feed(finger, place, down: false);
        game.Frames(1);
    }
}
