namespace SceneEngine;

/// <summary>What the game needs from the computer that it runs on.</summary>
public sealed class Platform(EngineLog log)
{
    private string? dataFolder;

    /// <summary>
    /// The folder of the player's files, without a slash at the end. When it is missing, it is created with the first file.
    /// </summary>
    public string DataFolder
    {
        get => dataFolder ?? throw new InvalidOperationException("Nobody has told the engine where the player's files lie.");
        set => dataFolder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(value));
    }

    /// <summary>Real time, which also passes while the game is not running. Tests set their own.</summary>
    public TimeProvider WallClock { get; set; } = TimeProvider.System;

    /// <summary>Like "1.0.0", the same for all parts of the program.</summary>
    public string Version { get; } = typeof(Platform).Assembly.GetName().Version!.ToString(3);

    /// <summary>How <see cref="OpenLink"/> opens a checked address; set by the program. Does nothing without a window.</summary>
    public Action<Uri> Browser { get; set; } = static _ => { };

    /// <summary>
    /// Shows the player a message in a box, while the game goes on; the task ends when the box is closed. Does nothing without a window, or
    /// when the game was started from a terminal, which shows the log.
    /// </summary>
    public Func<string, Task> MessageBox { get; set; } = static _ => Task.CompletedTask;

    /// <summary>Opens a web page outside the game. Anything else, such as a file or a program, is refused with a warning.</summary>
    public void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
            Browser(page);
        else
            log.Warning($"\"{address}\" is no web page, so it is not opened");
    }
}
