using System.Reflection;
using SceneEngine;
using ZeltFramework.Engine;

namespace Desktop;

internal static class Content
{
    /// <summary>Reads everything under "assets".</summary>
    /// <exception cref="ContentException">Lists all mistakes in it.</exception>
    public static AssetCatalogue Load() => AssetCatalogue.Load(Folder(), GameContent.Rules());

    /// <summary>Also reads the scenes in which developers try things, and their scripts. The game itself loads neither.</summary>
    /// <inheritdoc cref="Load"/>
    public static AssetCatalogue LoadWithDevTools()
    {
        var rules = GameContent.Rules();
        rules.AddTypes(Assembly.Load("DevTools"));
        return AssetCatalogue.Load([Folder(), Path.Combine(Folder(), "../devtools")], rules);
    }

    /// <summary>
    /// The nearest folder "assets" at or above the program. For a build that is the sources' own, so a changed file needs no building.
    /// </summary>
    private static string Folder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "assets") is var found && Directory.Exists(found))
                return found;

        throw new DirectoryNotFoundException($"there is no folder \"assets\" at {AppContext.BaseDirectory} or above it");
    }
}
