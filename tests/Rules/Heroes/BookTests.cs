/*
 * Checks the book of heroes in a Household on a FakeDisk: who gets a page, when a page pays gold
 * and in which order bosses stand. The first two tests use the real content and work through
 * IBookOfHeroesKnownDataHelper, while BookOfHeroes supplies the pages to compare. The last test
 * replaces the characters with eight bosses made by Boss, so the expected order rests on their few
 * values alone.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Heroes.Book;
using Game.StaticData;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Heroes;

public sealed class BookTests
{
    [Fact]
    public void A_page_pays_once_also_across_a_restart_and_a_dragon_leaves_no_badge()
    {
        var disk = new FakeDisk();
        long gold;
        // The block disposes this household before the disk is copied below, so the second one can
        // know of the payment only from what was saved.
        using (var home = new Household(disk, content: RealContent.Tables))
        {
            var (known, hero) = (home.Get<IBookOfHeroesKnownDataHelper>(), home.Recruit(RealContent.IdOf("kaya")));
            home.Recruit(RealContent.IdOf("moss"));
            Assert.Equal((true, false), (known.HasUncollectedHeroes(hero.Faction), known.HasUncollectedHeroes(CharacterFaction.Demons)));
            gold = home.Player.gold + DataLoader.GameEconomyData.bookOfHeroesData.goldForHeroCharacterReveal[hero.Rarity];
            Assert.NotNull(known.Reveal(hero));
            Assert.Null(known.Reveal(hero));
            // Moss was recruited but never revealed, so the check over all factions also shows
            // that he left nothing to collect.
            Assert.Equal((gold, false), (home.Player.gold, known.HasUncollectedHeroes()));
        }
        using var again = new Household(disk.Copy(), content: RealContent.Tables);
        Assert.Null(again.Get<IBookOfHeroesKnownDataHelper>().Reveal(again.Recruit(RealContent.IdOf("kaya"))));
        Assert.Equal(gold, again.Player.gold);
    }

    [Fact]
    public void Of_the_defeated_only_bosses_get_a_page()
    {
        using var home = new Household(new FakeDisk(), content: RealContent.Tables);
        var (known, changes) = (home.Get<IBookOfHeroesKnownDataHelper>(), 0);
        known.OnUncollectedHeroesChanged += () => changes++;
        // Ossuary comes twice, as two separate characters. One change and a single page with a
        // reward must come of them, and nothing of kaya.
        var fallen = new[] { "kaya", "ossuary", "ossuary" }.Select(name => home.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf(name), isDragon: false));
        known.MarkNewKnownBosses(fallen);
        Assert.Equal((true, false, 1), (known.HasUncollectedBosses, known.HasUncollectedHeroes(), changes));
        Assert.Equal("ossuary", home.Get<BookOfHeroes>().GetBossesData().Single(page => page.HasReward).characterBaseData.CharClass);
    }

    [Fact]
    public void Bosses_stand_by_section_then_as_named_then_by_land_width_and_number()
    {
        // Boss 9 leads because the config names it. Then 7 and 8 differ only by number, and 6
        // follows them because it is wider.
        CharacterBaseData[] ordered =
        [
            Boss(9, CharacterFaction.Demons), Boss(7, CharacterFaction.Skeletons), Boss(8, CharacterFaction.Skeletons), Boss(6, CharacterFaction.Skeletons, width: 2),
            Boss(5, CharacterFaction.ArmsReach), Boss(4, CharacterFaction.Dungeons), Boss(3, CharacterFaction.Dragons), Boss(2, CharacterFaction.Phantoms),
        ];
        var order = new BookOfHeroesBossesExplicitOrderConfig
        {
            BossOrder = new Dictionary<BookBossSection, IReadOnlyList<CharacterBaseData>> { [BookBossSection.Campaign] = [ordered[0]] },
        };
        // The content gets the bosses by rising id, 2 to 9, so keeping the order of the input
        // would fail.
        using var home = new Household(new FakeDisk(), content: new GameStaticDataContainer { CharactersBaseData = new([.. ordered.OrderBy(boss => boss.id)]) }.With(order));
        Assert.Equal(ordered, home.Get<BookOfHeroes>().GetBossesData().Select(page => page.characterBaseData));
    }

    static CharacterBaseData Boss(int id, CharacterFaction faction, int width = 1)
        => new() { id = id, type = CharacterTypes.CharacterTypeBoss, displayName = $"Boss {id}", CharClass = $"boss-{id}", faction = faction, TileWidth = width };
}
