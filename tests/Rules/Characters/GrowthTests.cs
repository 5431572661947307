using Game.Characters;
using Game.Characters.Growth;
using Game.StaticData;
using Tests.Campaign;
using Xunit;

namespace Tests.Characters;

public class GrowthTests
{
    /// Whoever knows only the numbers reckons the same health as the character has.
    [Theory]
    [InlineData("aldric", 45, 3, 2)]
    [InlineData("ember", 30, 2, 0)]
    public void Level_rank_and_ascension_make_a_stat(string name, int level, int rank, int ascension)
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var grown = AutoBattles.Factory.CreateCharacter(new CharacterData(RealContent.IdOf(name), level, rank, ascension), null);
        var numbers = new SimplePerTierCharacterData(level, rank, ascension, grown.IsDragon);

        var health = CharacterProgressionConfig.ApplyModifiersForStat(numbers, ModifierType.ModifyMaxHealth, grown.BaseData.Health);
        Assert.Equal(grown.GetStatValueByType(CharacterStatType.MaxHealth), health, 1f);
    }
}
