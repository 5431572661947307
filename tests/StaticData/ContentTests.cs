/*
 * Reads the game's content from its root and passes only if the reader lists no mistakes.
 */
using Game.StaticData;
using Infrastructure.Content;
using Xunit;

namespace Tests.StaticData;

public class ContentTests
{
    [Fact]
    public void NothingIsWrongWithTheContent()
    {
        GameContent.Read(ContentFile.Root, out var mistakes);
        Assert.Empty(mistakes);
    }
}
