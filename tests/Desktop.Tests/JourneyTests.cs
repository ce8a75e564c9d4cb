namespace Desktop.Tests;

/// <summary>A player's first evening, in the real program and with real clicks.</summary>
public sealed class JourneyTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("keep-rolling-").FullName;
    private readonly VirtualScreen screen = new();

    public void Dispose()
    {
        screen.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void From_the_first_start_to_the_second_try()
    {
        // At a player's pace, for in fast time the intro is over before anybody can skip it.
        using (var game = Start())
        {
            game.Await("GameState end LoadDataFromGoogleState");
            game.Click(Skip, until: () => game.HasSaid("GameState end IntroComicsState"));
            game.Await("Enter new stage 0");
            game.Quit();
        }

        using (var game = Start("--fast"))
        {
            game.Await("Enter new stage 0");
            game.Click(Next, until: () => game.HasSaid("GameState end LoseState"));
            game.Click(BuyBlock, until: () => Saved().Contains("\"BlocksData\":{\""));
            game.Click(ToBattle, until: () => game.HasSaid("GameState end WaitForStartBattleState"));
            game.Await("Enter new stage 0");
            game.Quit();
        }

        string kept = Saved();
        Assert.Contains("\"IsFirstBattlePassed\":true", kept);
        using (var game = Start("--fast"))
        {
            game.Await("GameState end LoadLobbyState");
            game.Quit();
        }
        Assert.Equal(kept, Saved());
    }

    private static readonly (int X, int Y) Skip = (932, 74), Next = (540, 140), BuyBlock = (112, 176), ToBattle = (850, 188);

    private PlayedGame Start(params string[] options) => new(screen, ["--data", folder, "--seed", "1", "--silent", .. options]);

    /// <summary>The saved game, empty while there is none. Texts in it hold documents of their own; here they read as one.</summary>
    private string Saved() => File.Exists(SavedGame) ? File.ReadAllText(SavedGame).Replace("\\", "") : "";

    private string SavedGame => Path.Combine(folder, "clzttp.json");
}
