using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop.Tests;

/// <summary>
/// A screen in memory with a pointer of its own, as large as the game's window on it, so that no other window is in the way.
/// </summary>
internal sealed partial class VirtualScreen : IDisposable
{
    public const int Width = 270, Height = 480;

    private readonly Process server;
    private readonly nint display;

    public VirtualScreen()
    {
        string[] words = ["-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-nolisten", "tcp"];
        server = Process.Start(new ProcessStartInfo("Xvfb", words) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        Name = ":" + server.StandardOutput.ReadLine();
        display = XOpenDisplay(Name);
        Assert.True(display != 0, $"there is no screen {Name}");
    }

    /// <summary>The value of the environment variable DISPLAY for programs that should use this screen.</summary>
    public string Name { get; }

    /// <param name="x">Pixels from the left.</param>
    /// <param name="y">Pixels from the top.</param>
    public void Move(int x, int y)
    {
        _ = XTestFakeMotionEvent(display, -1, x, y, 0);
        _ = XFlush(display);
    }

    public void Press()
    {
        _ = XTestFakeButtonEvent(display, 1, 1, 0);
        _ = XFlush(display);
    }

    public void Release()
    {
        _ = XTestFakeButtonEvent(display, 1, 0, 0);
        _ = XFlush(display);
    }

    public void Dispose()
    {
        if (display != 0)
            _ = XCloseDisplay(display);
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XFlush(nint display);
    [LibraryImport("libXtst.so.6")] private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);
    [LibraryImport("libXtst.so.6")] private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);
}
