/*
 * Checks how level, rank, ascension and owner shape a character, using the real content tables.
 * One test calculates a stat from plain numbers and compares it with that of a created character;
 * the other creates the same dragon for three owners and compares its highest level.
 */
using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.StaticData;
using Tests.Campaign;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Characters;

public class GrowthTests
{
    /// The health calculated from the numbers alone equals that of the character.
    [Theory]
    [InlineData("aldric", 45, 3, 2)]
    [InlineData("ember", 30, 2, 0)]
    public void Level_rank_and_ascension_make_a_stat(string name, int level, int rank, int ascension)
    {
        // Comes first because the static CharacterProgressionConfig is given no tables by its
        // callers here.
        using var content = DataLoader.Replace(RealContent.Tables);
        var upgradedHero = AutoBattles.Factory.CreateCharacter(new CharacterData(RealContent.IdOf(name), level, rank, ascension), null);
        var numbers = new SimplePerTierCharacterData(level, rank, ascension, upgradedHero.IsDragon);

        var health = CharacterProgressionConfig.ApplyModifiersForStat(numbers, ModifierType.ModifyMaxHealth, upgradedHero.BaseData.Health);
        Assert.Equal(upgradedHero.GetStatValueByType(CharacterStatType.MaxHealth), health, 1f);
    }

    [Fact]
    public void A_dragon_is_held_back_by_its_own_player_in_battle_too_and_a_rivals_by_its_rank_alone()
    {
        using var home = new Household(new FakeDisk(), content: RealContent.Tables);
        home.Player.data.level = 7;
        var own = home.Recruit(RealContent.IdOf("moss"));
        // The first two owners are the player and one created from that player, so level 7 limits
        // the dragon. The last has no tie to the player, which leaves only the limit of the
        // dragon's rank.
        IPlayer[] owners = [home.Player, home.Get<IPlayerFactory>().Create([], 0, home.Player), new FakePlayer()];
        Assert.Equal([7, 7, CharacterProgressionConfig.GetRankConfig(own.Rank, isDragon: true).MaxLevel],
            owners.Select(owner => home.Get<ICharacterFactory>().CreateCharacter(own.Data, owner).MaxLevel));
    }
}
