using System.Text;

namespace SceneEngine;

/// <summary>
/// Replaces whole files. Whatever happens meanwhile, even a full disk or a power cut, the file is either the old or the new one.
/// </summary>
public static class SafeFile
{
    /// <summary>Creates the folder when it is missing. An error is thrown to the caller and leaves the old file as it was.</summary>
    /// <param name="oldFile">Where to keep the old file, in place of any file there. Without it the old file is lost.</param>
    public static void Write(string path, ReadOnlySpan<byte> data, string? oldFile = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        var file = File.Create(fresh);
        try
        {
            using (file)
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }

            if (oldFile is not null && File.Exists(path))
                File.Replace(fresh, path, oldFile);
            else
                File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte}, string?)"/>
    public static void Write(string path, string text, string? oldFile = null) => Write(path, Encoding.UTF8.GetBytes(text), oldFile);
}
