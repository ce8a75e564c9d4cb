namespace ZeltFramework.Core;

/// <summary>The log for the framework and the game. All lines go to the dispatcher that was installed last.</summary>
public static class ZeltDebug
{
    public static IDebugDispatcher Dispatcher { get; private set; } = new NullDebug();

    public static void Init(IDebugDispatcher debugDispatcher) => Dispatcher = debugDispatcher;

    public static void LogDebug(object info, object? context) => Dispatcher.LogDebug(TextOf(info), context);

    public static void Log(object info) => Dispatcher.Log(TextOf(info));

    public static void LogWarning(object info) => Dispatcher.LogWarning(TextOf(info));

    public static void LogError(object info) => Dispatcher.LogError(TextOf(info));

    public static void AssertNotNull([System.Diagnostics.CodeAnalysis.NotNull] object? check, string message)
    {
        if (check is null)
            throw new AssertionException(message);
    }

    public static void AssertIsTrue([System.Diagnostics.CodeAnalysis.DoesNotReturnIf(false)] bool predicate, string message)
    {
        if (!predicate)
            throw new AssertionException(message);
    }

    private static string TextOf(object info) => info.ToString() ?? string.Empty;
}
