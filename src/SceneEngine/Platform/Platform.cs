namespace SceneEngine;

/// <summary>What the game asks of the computer that it runs on.</summary>
public sealed class Platform(EngineLog log)
{
    private string? dataFolder;

    /// <summary>Where the player's files lie, without a slash at the end. A folder that is missing is made with the first file.</summary>
    public string DataFolder
    {
        get => dataFolder ?? throw new InvalidOperationException("Nobody has told the engine where the player's files lie.");
        set => dataFolder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(value));
    }

    /// <summary>The wall clock: it also runs while the game does not. A test sets its own.</summary>
    public TimeProvider WallClock { get; set; } = TimeProvider.System;

    /// <summary>Like "1.0.0". All parts of the program share it.</summary>
    public string Version { get; } = typeof(Platform).Assembly.GetName().Version!.ToString(3);

    /// <summary>Shows a page to the player. Without a window there is nobody to show it to.</summary>
    public Action<Uri> Browser { get; set; } = static _ => { };

    /// <summary>
    /// Shows the player a message where nobody reads the log, and waits until they have closed it: for the main thread only. Without a window
    /// there is nobody to show it to.
    /// </summary>
    public Action<string> MessageBox { get; set; } = static _ => { };

    /// <summary>Opens a web page outside the game. Anything else, such as a file or a program, is refused with a warning.</summary>
    public void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
            Browser(page);
        else
            log.Warning($"\"{address}\" is no web page, so it is not opened");
    }
}
