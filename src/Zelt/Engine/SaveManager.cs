using System.Diagnostics.CodeAnalysis;
using MessagePack;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <remarks>When saving fails, the old file stays as it was and the exception is thrown to the caller.</remarks>
[Documentation("Helpers", "Zelt", "Reads and writes the player's files")]
public static class SaveManager
{
    public static string DefaultSaveDataPath => GameEngine.Current.Platform.DataFolder + "/saveData.dat";

    /// <summary>False when there is no such file or it cannot be read, which is logged.</summary>
    public static bool TryLoadFromFile(string path, [NotNullWhen(true)] out byte[]? data) => TryLoad(path, static bytes => bytes, out data);

    /// <inheritdoc cref="TryLoadFromFile(string, out byte[])"/>
    public static bool TryLoadFromFile(string path, out EntityResolver entityResolver) =>
        TryLoad(path, static bytes => MessagePackSerializer.Deserialize<EntityResolver>(bytes, SavedBytes.Options), out entityResolver);

    /// <inheritdoc cref="TryLoadFromFile(string, out byte[])"/>
    public static bool TryLoadFromFile(string path, [NotNullWhen(true)] out object? data) => TryLoad(path, SavedObject.Read, out data);

    public static void SaveToFile(string path, byte[] data) => SafeFile.Write(path, data);

    public static void SaveToFile(string path, EntityResolver entityResolver) =>
        SafeFile.Write(path, MessagePackSerializer.Serialize(entityResolver, SavedBytes.Options));

    /// <summary>
    /// Takes the types that <see cref="SavedObject"/> lists, such as numbers, texts and lists of them. Throws for all others.
    /// </summary>
    public static void SaveToFile(string path, object saveData) => SafeFile.Write(path, SavedObject.Write(saveData));

    /// <summary>False when there is no such file. Throws when it cannot be read.</summary>
    public static bool TryLoadJson(string path, [NotNullWhen(true)] out string? json)
    {
        json = File.Exists(path) ? File.ReadAllText(path) : null;
        return json is not null;
    }

    /// <inheritdoc cref="SafeFile.Write(string, string, string?)"/>
    public static void SaveJson(string path, string json, string? oldFile = null) => SafeFile.Write(path, json, oldFile);

    public static void ClearSavedData()
    {
        if (File.Exists(DefaultSaveDataPath)) // without the player's folder, File.Delete would throw
            File.Delete(DefaultSaveDataPath);
        GameEngine.Current.Log.Info("удалили сейв");
    }

    private static bool TryLoad<T>(string path, Func<byte[], T> read, [NotNullWhen(true)] out T? data)
    {
        try
        {
            if (File.Exists(path))
            {
                data = read(File.ReadAllBytes(path))!;
                return true;
            }
        }
        catch (Exception exception)
        {
            ZeltDebug.LogError("our data corrupted" + exception.Message);
        }

        ZeltDebug.Log("нет файла сохранения");
        data = default;
        return false;
    }
}
