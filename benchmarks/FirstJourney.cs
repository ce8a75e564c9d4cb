using System.Diagnostics;

namespace Benchmarks;

/// <summary>
/// Plays a new player's first journey in real time, without any input, and prints which pictures were slow. PLAYED_GAME can name a
/// published game.
/// </summary>
internal static class FirstJourney
{
    private const int UntilBattleIsLost = 9600, UntilLobbyIsSeen = 300; // game frames

    public static void Report()
    {
        var folder = Directory.CreateTempSubdirectory("journey-").FullName;
        Play(folder, UntilBattleIsLost);
        Console.WriteLine("the next start:");
        Play(folder, UntilLobbyIsSeen);
        Directory.Delete(folder, recursive: true);
    }

    private static void Play(string folder, int frames)
    {
        string[] words = ["--data", folder, "--seed", "1", "--size", "540x960", "--frames", $"{frames}", "--hitches"];
        var program = Environment.GetEnvironmentVariable("PLAYED_GAME") ?? "./play";
        using var game = Process.Start(new ProcessStartInfo(program, words) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("hitch", StringComparison.Ordinal) || line.Contains("GameState end"))
                Console.WriteLine(line);
        game.WaitForExit();
        if (game.ExitCode != 0)
            throw new InvalidOperationException($"the game ended with code {game.ExitCode}");
    }
}
