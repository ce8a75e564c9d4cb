using System.Text;

namespace SceneEngine;

/// <summary>
/// Replaces whole files. Whatever happens meanwhile, be it a full disk or the end of the power, the file is the old one or the new one.
/// </summary>
public static class SafeFile
{
    /// <summary>The folder must exist. An error reaches the caller and leaves the old file as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        string fresh = path + ".new";
        var file = File.Create(fresh);
        try
        {
            using (file)
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
