/*
 * Checks that FilterOutByMinimumVersion keeps, in their order, the entries whose minimum version
 * the app has reached.
 */
using Infrastructure.Versions;
using Xunit;

namespace Tests.Infrastructure;

public class VersionTests
{
    [Theory]
    [InlineData("3.12.1", " 3.12 3.12.0 3.12.1")]
    [InlineData("3.12", " 3.12")]
    public void Content_waits_for_the_version_that_knows_it(string app, string expected)
    {
        // An empty minimum passes for both apps, hence the leading space in the expected text.
        // 3.12 ranks below 3.12.0, because an absent build number compares as lower than zero.
        Entry[] all = [new(""), new("3.12"), new("3.12.0"), new("3.12.1"), new("3.12.2"), new("4.0")];
        Assert.Equal(expected, string.Join(' ', all.FilterOutByMinimumVersion(Version.Parse(app)).Select(entry => entry.MinimumAppVersion)));
    }

    sealed record Entry(string MinimumAppVersion) : IVersionable;
}
