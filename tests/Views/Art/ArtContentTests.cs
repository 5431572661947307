using Game.StaticData;
using Infrastructure.Content;
using Tests.StaticData;
using Xunit;

namespace Tests.Art;

/// With the tables and checks of the screens, which the tests of the rules don't have.
public class ArtContentTests
{
    [Fact]
    public void Nothing_is_wrong_with_the_content()
    {
        GameContentLoader.Read(ContentFile.Root, out var mistakes);
        Assert.Empty(mistakes);
    }

    [Theory]
    [InlineData("characters/people.json", "\"outfit\": \"", "$0no-", "there is no outfit \"no-")]
    [InlineData("characters/heroes/hive.json", "\"targetCharacterEffectRef\": \"", "$0no-", "unknown effect \"no-")]
    [InlineData("battles/sceneries.json", "\"meadow\"", "\"moon\"", "there is no terrain \"moon\"")]
    [InlineData("battles/terrains.json", "#", "#z", "top: can't read")]
    public void A_mistake_is_told_with_its_place(string file, string pattern, string spoiled, string expected) =>
        ContentTests.AssertTold(file, pattern, spoiled, expected);
}
