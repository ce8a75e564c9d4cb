using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The player's files, read and written whole. A save that fails leaves the old file as it was and tells the caller.</summary>
public static class SaveManager
{
    public static string DefaultSaveDataPath => GameEngine.Current.Platform.DataFolder + "/saveData.dat";

    /// <summary>False, with a line in the log, when there is no such file or it can't be read.</summary>
    public static bool TryLoadFromFile(string path, [NotNullWhen(true)] out byte[]? data)
    {
        data = null;
        try
        {
            if (File.Exists(path))
                data = File.ReadAllBytes(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZeltDebug.LogError("our data corrupted" + exception.Message);
        }

        if (data is null)
            ZeltDebug.Log("нет файла сохранения");
        return data is not null;
    }

    public static void SaveToFile(string path, byte[] data) => SafeFile.Write(path, data);

    /// <summary>False when there is no such file. One that can't be read fails.</summary>
    public static bool TryLoadJson(string path, [NotNullWhen(true)] out string? json)
    {
        json = File.Exists(path) ? File.ReadAllText(path) : null;
        return json is not null;
    }

    /// <inheritdoc cref="SafeFile.Write(string, string, string?)"/>
    public static void SaveJson(string path, string json, string? oldFile = null) => SafeFile.Write(path, json, oldFile);

    public static void ClearSavedData()
    {
        File.Delete(DefaultSaveDataPath);
        GameEngine.Current.Log.Info("удалили сейв");
    }
}
