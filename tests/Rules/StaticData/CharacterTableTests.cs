/*
 * Guards the table of characters against changes that would break the game's demands on it:
 * certain ids must exist, each heroes' faction must be able to field a party, and power must
 * follow rarity. The tests read the real content and report the heroes or factions that fall
 * short.
 */
using Game.Battles;
using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Xunit;

namespace Tests.StaticData;

public class CharacterTableTests
{
    /// <summary>
    /// Static, so that the tests share one set of tables and must leave it unchanged.
    /// </summary>
    static readonly GameStaticDataContainer content = RealContent.Tables;
    static readonly CharactersBaseData everybody = content.CharactersBaseData;

    /// The first hero and those of the tutorials, default avatars, guild bosses, the war machine, and the people who speak, trade, build and mine.
    [Fact]
    public void ThoseWhomTheGameNamesExist() => Assert.All(
        [18, 256, 13, 23, 14, 25, 7, 24, 132, 66, 195, 62, 22, 192, 21, 19, 314, 60, 188, 416, 70, 5, 58, 301, 662, 367, 623, 634, 643, 644, 734],
        id => Assert.True(everybody.GetCharacterBaseById(id).IsSupported, $"{id}"));

    /// The highest difficulty only admits heroes of the land's faction, and must be possible without legendary ones.
    [Fact]
    public void EachFactionCanFightAlone() => Assert.All(Enum.GetValues<CharacterFaction>().Where(CharacterFactionExtenstion.IsHeroesFaction), faction =>
    {
        var heroes = everybody.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.faction == faction).ToArray();
        Assert.Equal(ObjectRarityExtension.OBJECT_RARITY_ORDER, heroes.Select(hero => hero.Rarity).Distinct().OrderBy(rarity => rarity.RarityIndex()));
        Assert.Equal(Enum.GetValues<CharacterRoleCategory>().Length, heroes.Select(hero => hero.Role.ToCategory()).Distinct().Count());
        // Roles are counted, not heroes: two heroes of the same role are worth one here. A faction
        // thus needs enough different roles below legendary to fill a whole party.
        Assert.InRange(heroes.Where(hero => hero.Rarity != ObjectRarity.Legendary).DistinctBy(hero => hero.Role).Count(), BattleInfo.MaxPartySize, int.MaxValue);
    });

    [Theory]
    [InlineData(1, 194)]
    [InlineData(50, 2350)]
    public void HeroesAreAsPowerfulAsTheirRarity(int level, int powerOfRareHeroes)
    {
        // Puts the real tables in place for as long as the characters below are created and
        // measured.
        using var scope = DataLoader.Replace(content);
        Assert.All(everybody.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero), hero =>
        {
            // The factors run from the lowest rarity to the highest, with rare heroes at 1. At
            // level 50 a common hero has a budget of 2350 * .8 = 1880, and 15 percent either way
            // allows a power from 1598 to 2162.
            var budget = powerOfRareHeroes * (new[] { .8, .9, 1, 1.15, 1.3 })[hero.Rarity.RarityIndex()];
            Assert.InRange(new Character(new(hero.id, level, 1, 0), CharacterDependencies.None).Power, budget * .85, budget * 1.15);
        });
    }
}
