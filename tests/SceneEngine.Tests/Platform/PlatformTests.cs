namespace SceneEngine.Tests.Platform;

public sealed class PlatformTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("platform-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_data_folder_is_made_when_it_is_missing()
    {
        using var engine = new Engine();
        Assert.Throws<InvalidOperationException>(() => engine.Platform.DataFolder);
        engine.Platform.DataFolder = Path.Combine(_folder, "new", "saves/");
        Assert.Equal(Path.Combine(_folder, "new", "saves"), engine.Platform.DataFolder);
        Assert.True(Directory.Exists(engine.Platform.DataFolder));
    }

    [Theory]
    [InlineData("https://example.com/support?from=game", true)]
    [InlineData("http://example.com", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("shop://run/1", false)]
    [InlineData("example.com", false)]
    public void Only_web_pages_are_opened(string address, bool isOpened)
    {
        using var engine = new Engine();
        var pages = new List<Uri>();
        var warnings = new List<string>();
        engine.Platform.Browser = pages.Add;
        engine.Log.Written += (_, text) => warnings.Add(text);
        engine.Platform.OpenLink(address);
        Assert.Equal(isOpened ? [new Uri(address)] : [], pages);
        Assert.Equal(isOpened ? 0 : 1, warnings.Count);
    }

    [Fact]
    public void A_file_is_replaced_as_a_whole_or_not_at_all()
    {
        string path = Path.Combine(_folder, "save");
        SafeFile.Write(path, "a long first text");
        SafeFile.Write(path, "Привет");
        Assert.Equal("Привет", File.ReadAllText(path));
        Assert.Equal([path], Directory.GetFileSystemEntries(_folder));

        // A writer that died, or another one at work.
        using (var other = new FileStream(path + ".new", FileMode.Create, FileAccess.Write, FileShare.None))
            Assert.ThrowsAny<IOException>(() => SafeFile.Write(path, "third"));
        Assert.Equal("Привет", File.ReadAllText(path));
        SafeFile.Write(path, "third");
        Assert.Equal("third", File.ReadAllText(path));

        // The last step fails: nothing is left behind.
        string folder = Path.Combine(_folder, "folder");
        Directory.CreateDirectory(folder);
        Assert.ThrowsAny<SystemException>(() => SafeFile.Write(folder, "text"));
        Assert.Equal([folder, path], Directory.GetFileSystemEntries(_folder).Order());
    }
}
