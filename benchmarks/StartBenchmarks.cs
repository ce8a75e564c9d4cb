using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>From the start of the program to its first picture, in a window of 540 x 960.</summary>
public class Start
{
    private static readonly string Game = Path.Combine(AppContext.BaseDirectory, "KeepRolling.dll");

    /// <summary>What the runtime takes to start any program.</summary>
    [Benchmark(Baseline = true)]
    public void RuntimeAlone() => Run("--help");

    [Benchmark]
    public void ToTheFirstPicture() => Run("--frames", "1", "--size", "540x960", "--silent", "--data", Path.GetTempPath());

    private static void Run(params string[] words)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [Game, .. words]) { RedirectStandardOutput = true })!;
        game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        if (game.ExitCode != 0)
            throw new InvalidOperationException($"the game ended with code {game.ExitCode}");
    }
}
