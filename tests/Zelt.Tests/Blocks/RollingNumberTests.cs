using Game.Tests.Content;
using SceneEngine;

namespace Game.Tests.Ui;

public sealed class RollingNumberTests : IDisposable
{
    private readonly GameFolder folder = new();
    private GameEngine? engine;

    public void Dispose()
    {
        engine?.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData("", "100", "200", "175", "200")]
    [InlineData("", "0.2/s", "0.32/s", "0.29/s", "0.32/s")]
    [InlineData("", "100", "MAX", "MAX", "MAX")]
    [InlineData("", "MAX", "40", "30", "40")]
    [InlineData("\"startsAtZero\": true", "100", "100", "75", "100")]
    public void A_number_runs_to_its_new_value(string settings, string first, string next, string halfway, string last)
    {
        var label = Make(settings, first);
        if (settings.Length == 0)
        {
            engine!.Step();
            Assert.Equal(first, label.Text);
        }

        // Some write once, others in every frame.
        Assert.Equal(halfway, After(12));
        Assert.Equal(last, After(12));

        string After(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                label.Text = next;
                engine!.Step();
            }

            return label.Text;
        }
    }

    private Label Make(string settings, string text)
    {
        folder["ui/A.json"] = $$"""
            { "rect": [0, 0, 9, 9], "scripts": { "RollingNumber": { {{settings}} }, "Label": { "text": "{{text}}" } } }
            """;
        engine = new GameEngine(assets: folder.Load());
        engine.Clock.Scale = 0;
        return engine.Assets.Get<ObjectTemplate>("ui/A").Instantiate(engine).Get<Label>()!;
    }
}
