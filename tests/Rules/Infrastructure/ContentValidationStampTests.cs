/*
 * Exercises a stamp that remembers whether a content folder passed validation with certain program
 * modules. Look builds a new stamp at each call, so what Set recorded has to be found again
 * through the path home/seal rather than in an object.
 */
using Infrastructure.Content;
using Xunit;

namespace Tests.Infrastructure;

public sealed class ContentValidationStampTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-seal-");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public void Only_what_has_passed_unchanged_is_trusted()
    {
        var folder = home.CreateSubdirectory("content").CreateSubdirectory("shop").Parent!.FullName;
        var table = Path.Combine(folder, "shop", "offers.json");
        File.WriteAllText(table, "{}");
        ContentValidationStamp Look(params Type[] program) => new(Path.Combine(home.FullName, "seal"), folder, program.Select(type => type.Module));

        Assert.False(Look(typeof(ContentValidationStamp)).IsUpToDate);
        Look(typeof(ContentValidationStamp)).Set();
        Assert.True(Look(typeof(ContentValidationStamp)).IsUpToDate);
        // The stamp was set for another module, so it doesn't count here although the content is
        // the same.
        Assert.False(Look(typeof(ContentValidationStampTests)).IsUpToDate);

        // The same path with other contents makes the stamp out of date again.
        File.WriteAllText(table, """{ "starter": {} }""");
        Assert.False(Look(typeof(ContentValidationStamp)).IsUpToDate);
    }
}
