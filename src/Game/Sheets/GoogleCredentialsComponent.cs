using ZeltFramework.Core;

namespace Components;

/// <remarks>
/// The key is a secret. It stays in a file outside this repository, whose path is in the environment variable <see cref="KeyFile"/>, and
/// must never get into a log or a saved game.
/// </remarks>
[Documentation("Database", "The key with which the balance sheets are read")]
public sealed class GoogleCredentialsComponent : BaseComponent
{
    public const string KeyFile = "KEEP_ROLLING_SHEETS_KEY";

    private byte[] credentialsJson = [];

    /// <summary>Empty when no file is named, or when the file cannot be read.</summary>
    public byte[] GetCredentials() => credentialsJson;

    public override void Init()
    {
        if (Environment.GetEnvironmentVariable(KeyFile) is not { Length: > 0 } path)
            return;

        try
        {
            credentialsJson = File.ReadAllBytes(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZeltDebug.LogError($"{KeyFile} names a file that cannot be read: {exception.Message}");
        }
    }
}
