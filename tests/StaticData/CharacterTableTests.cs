using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Content;
using Xunit;

namespace Tests.StaticData;

public class CharacterTableTests
{
    static readonly CharactersBaseData everybody = GameContent.Read(ContentFile.Root, out _).CharactersBaseData;

    /// The first hero and those of the first lessons; faces that everybody may wear; guild bosses; who defends a tower without
    /// heroes; who speaks, trades, builds and digs.
    [Fact]
    public void ThoseWhomTheGameNamesExist() => Assert.All(
        [18, 256, 13, 23, 14, 25, 7, 24, 132, 66, 195, 62, 22, 192, 21, 19, 314, 60, 188, 416, 70, 5, 58, 301, 662, 367, 623, 634, 643, 644, 734],
        id => Assert.True(everybody.GetCharacterBaseById(id).IsSupported, $"{id}"));
}
