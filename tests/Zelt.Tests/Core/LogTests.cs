using ZeltFramework.Core;

namespace Zelt.Tests.Core;

public class LogTests
{
    [Fact]
    public void Lines_reach_the_receiver_installed_last_as_plain_text()
    {
        using var first = new CapturedLog();
        using (var second = new CapturedLog())
        {
            ZeltDebug.Log(5);
            ZeltDebug.LogDebug("with context", null);
            ZeltDebug.LogError("bad");
            Assert.Equal(["5", "with context"], second.Lines);
            Assert.Equal(["bad"], second.Errors);
        }

        Assert.Empty(first.Lines);
        Assert.Equal("no keep", Assert.Throws<AssertionException>(() => ZeltDebug.AssertNotNull(null, "no keep")).Message);
        Assert.Equal("no wheels", Assert.Throws<AssertionException>(() => ZeltDebug.AssertIsTrue(false, "no wheels")).Message);
    }
}
