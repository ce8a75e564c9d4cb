using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Desktop;

/// <summary>Calls to the window library SDL, for what MonoGame does not tell about window, screen and pointer.</summary>
internal static partial class Sdl
{
    private const string Library = "SDL2";

    /// <summary>
    /// What fingers did on a touch screen, in order, since the list was last cleared. A place counts from (0, 0), the
    /// window's top left corner, to (1, 1).
    /// </summary>
    public static readonly List<(int Finger, Vector2 Place, bool IsDown)> Touches = [];

    private static bool wasPressed, wasReleased;

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, assembly, path) =>
    {
        if (name != Library)
            return 0; // 0 leaves other libraries to the usual search

        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, assembly, path);
    });

    /// <summary>False when the library found no screen and draws into memory instead, without being asked to.</summary>
    public static bool HasDisplay => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) is { } driver
        && (driver is not ("offscreen" or "dummy") || Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") == driver);

    public static string WhyNoDisplay => OperatingSystem.IsLinux() && !NativeLibrary.TryLoad("libX11.so.6", out _)
        ? "no window can open without libX11: please install it"
        : "there is no display to open a window on";

    /// <summary>Shows an error in a box and waits until the player closes it. Without a screen nothing happens.</summary>
    public static void ShowMessage(string text)
    {
        const uint error = 0x10;
        _ = SDL_ShowSimpleMessageBox(error, "Keep Rolling", text, 0);
    }

    public static bool IsMinimised(nint window) => (SDL_GetWindowFlags(window) & 0x40) != 0;

    /// <summary>The area of the screen that shows the window, without task bars.</summary>
    public static Rectangle ScreenOf(nint window)
    {
        Span<int> area = stackalloc int[4];
        _ = SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), area);
        return new Rectangle(area[0], area[1], area[2], area[3]);
    }

    /// <summary>
    /// Where the pointer is in our window, whether its main button was released since the last call, and whether it is down or was pressed
    /// since then.
    /// </summary>
    public static (int X, int Y, bool WasReleased, bool IsDown) Pointer()
    {
        // Both must say that the button is down: the window misses a release while another window has the focus.
        var buttons = SDL_GetMouseState(out var x, out var y) & SDL_GetGlobalMouseState(out _, out _);
        var pointer = (x, y, wasReleased, wasPressed || (buttons & 1) != 0);
        wasPressed = wasReleased = false;
        return pointer;
    }

    /// <summary>
    /// Starts to fill <see cref="Touches"/>, and lets <see cref="Pointer"/> report clicks that begin or end between two of its calls.
    /// </summary>
    public static unsafe void WatchPresses()
    {
        _ = SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS", "0"); // else each finger would also count as a mouse
        SDL_AddEventWatch(&Notice, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int Notice(nint data, byte* happened)
    {
        const uint buttonDown = 0x401, buttonUp = 0x402, fingerDown = 0x700, fingerUp = 0x701, fingerMoved = 0x702;
        switch (*(uint*)happened)
        {
            case buttonDown or buttonUp:
                const int button = 16; // the button's place in the event, after type, time, window and device
                if (happened[button] == 1)
                    (*(uint*)happened == buttonDown ? ref wasPressed : ref wasReleased) = true;
                break;
            case fingerDown or fingerUp or fingerMoved:
                var finger = *(long*)(happened + 16); // after type, time and device
                var place = *(Vector2*)(happened + 24);
                Touches.Add((1 + (int)((ulong)finger % int.MaxValue), place, *(uint*)happened != fingerUp));
                break;
        }

        return 0;
    }

    [LibraryImport(Library)] private static partial nint SDL_GetCurrentVideoDriver();
    [LibraryImport(Library)] private static partial uint SDL_GetWindowFlags(nint window);
    [LibraryImport(Library)] private static partial int SDL_GetWindowDisplayIndex(nint window);
    [LibraryImport(Library)] private static partial int SDL_GetDisplayUsableBounds(int display, Span<int> area);
    [LibraryImport(Library)] private static partial uint SDL_GetMouseState(out int x, out int y);
    [LibraryImport(Library)] private static partial uint SDL_GetGlobalMouseState(out int x, out int y);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_ShowSimpleMessageBox(uint kind, string title, string text, nint window);

    [LibraryImport(Library)]
    private static unsafe partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);
}
