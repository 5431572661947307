/*
 * Checks how bots for the arena are made: who is in the party, how far a hero has grown, what he
 * wears and how trophies turn into days played. The random numbers are fixed by a seed where a
 * test compares or picks parties. Tests that need special rules pass their own small tables, and
 * the others use the real content.
 */
using Game.Arena;
using Game.Arena.Bots;
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Growth;
using Game.StaticData.Economy;
using Infrastructure.Chance;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

public sealed class BotTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no case sees the household of another.
    /// </summary>
    readonly Household home = new(new(), content: RealContent.Tables);

    RuzOriBotSelectionConfiguration Arena => home.Get<GameEconomyDataObject>().arenaBotSelectionConfiguration;

    public void Dispose() => home.Dispose();

    [Fact]
    public void The_same_seed_gives_the_same_bot()
    {
        Assert.Equal(Bot(seed: 1), Bot(seed: 1));
        Assert.NotEqual(Bot(seed: 1), Bot(seed: 2));

        string Bot(int seed)
        {
            // The scope starts the sequence anew for each call. Without it the second bot would go
            // on where the first one stopped.
            using var randomScope = GameRandom.ScopedOverride(seed);
            return string.Join(' ', home.Get<IRuzOriBotsGenerator>().GenerateEnemyPartyByDaysPlayed(Arena, daysPlayed: 40).Party.Select(hero => (hero.BaseId, hero.Power)));
        }
    }

    [Fact]
    public void The_rarest_are_sent_and_strangers_fill_only_what_a_faction_cannot()
    {
        using var randomScope = GameRandom.ScopedOverride(seed: 3);
        var bots = home.Get<IRuzOriBotsGenerator>();

        var (count, veterans, _) = bots.GenerateEnemyPartyByDaysPlayed(Arena, daysPlayed: 3000, maxPartySize: 2);
        Assert.Equal([ObjectRarity.Legendary, ObjectRarity.Legendary], veterans.Select(hero => hero.Rarity));
        // The first value isn't the size of the party, which is limited to two here.
        Assert.True(count > 5);
        Assert.All(bots.GenerateEnemyPartyByDaysPlayed(Arena, 300, CharacterFaction.Pirates, 2).Party, hero => Assert.Equal(CharacterFaction.Pirates, hero.BaseData.faction));
        // On day 0 the dragons alone aren't enough, so others fill the places. The party must
        // still have five different heroes.
        Assert.Equal(5, bots.GenerateEnemyPartyByDaysPlayed(Arena, 0, CharacterFaction.Dragons).Party.DistinctBy(hero => hero.BaseId).Count());
    }

    /// <summary>
    /// The probability is that of staying out: 0 lets the hero in, 1 keeps him away. In the last
    /// case his day is 1 and the bot has played 0 days, so he comes too early.
    /// </summary>
    [Theory]
    [InlineData(0, 0f, true)]
    [InlineData(0, 1f, false)]
    [InlineData(1, 0f, false)]
    public void A_given_hero_joins_from_his_day_on_unless_he_stays_out(int day, float probability, bool joins)
    {
        var aldric = RealContent.IdOf("aldric");
        var bots = new RuzOriBotSelectionConfiguration { HeroInjections = [new(day, [new(aldric, probability)])] };

        // With a single place, a hero who joins has to be the first one.
        Assert.Equal(joins, home.Get<IRuzOriBotsGenerator>().GenerateEnemyPartyByDaysPlayed(bots, daysPlayed: 0, maxPartySize: 1).Party[0].BaseId == aldric);
    }

    /// The levels of rank 1 cost 520 experience in total, and the rank-up twice as much here. The first ascension of an epic hero costs 10.
    [Theory]
    [InlineData(0, 10, 1, 1, 0)]
    [InlineData(1559, 11, 10, 1, 1)]
    [InlineData(1560, 11, 11, 2, 1)]
    [InlineData(int.MaxValue / 2, 9999, CharacterGrowthTables.HIGHEST_HERO_LEVEL, 6, 6)]
    public void A_hero_grows_as_far_as_his_means_reach(int xp, int potions, int level, int rank, int ascension)
    {
        // The first ten levels and the rank-up need 520 + 2 * 520 = 1560 experience. With 1559 the
        // hero stays at level 10 and rank 1, and one more point makes him rank 2 and level 11.
        // Means far beyond the tables end at the highest level.
        var hero = home.Get<IRuzOriUpgradedBotHeroProvider>().CreateUpgradedCharacter(new() { CapLevelXpMultiplierForRankUp = 2 }, RealContent.IdOf("aldric"), xp, potions, 1);

        Assert.Equal((level, rank, ascension), (hero.Level, hero.Rank, hero.AscensionLevel));
    }

    /// The probability of a set is proportional to its number of artifacts. A hero of rank 1 can't wear a ring.
    [Theory]
    [InlineData(3, new[] { 2, 1 }, "1 2 2")]
    [InlineData(4, new[] { 2 }, "2 2 2 2")]
    [InlineData(1, new[] { 4 }, "4")]
    [InlineData(3, new int[0], "")]
    public void A_hero_wears_whole_sets_as_far_as_they_fit(int pieces, int[] sets, string shownSeason)
    {
        // The id of a set is also its number of pieces, so the expected text shows which sets were
        // chosen. "2 2 2 2" is four pieces with the set of two, and "4" is a single piece of a set
        // of four.
        var content = RealContent.Tables with
        {
            ArtifactSets = [.. sets.Select(size => new ArtifactSetData { Id = size, PieceCount = size, Rarity = ObjectRarity.Rare, BonusStatus = new(), Sprite = "" })],
        };
        using var arena = new Household(new(), content: content);
        var hero = arena.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf("aldric"), null);

        arena.Get<IRuzOriUpgradedBotHeroProvider>()
            .SelectRandomEnemyArtifacts(Arena, hero, pieces, [new() { Value = ObjectRarity.Rare, Weight = 1 }], 10, artifactRankScoreBaseline: 40, artifactLevelScoreBaseline: 40);

        // Read back through the artifacts manager, so the pieces must really be stored and worn.
        List<ArtifactInstanceData> made = [];
        arena.Get<IPlayerArtifactsManager>().PopulateEquippedArtifacts(hero, made);
        Assert.Equal(shownSeason, string.Join(' ', made.Select(piece => piece.artifactSetId).Order()));
        // No two pieces may take the same place on the hero.
        Assert.Distinct(made.Select(piece => piece.artifactType));
        Assert.All(made, piece => Assert.Equal(2, piece.rank));
    }

    [Theory]
    [InlineData(100, 10, 5)]
    [InlineData(150, 15, 5)]
    [InlineData(201, 30, 9)]
    [InlineData(7, 40, 11)]
    public void Trophies_tell_a_bots_age(int trophies, int days, int level)
    {
        // 150 lies halfway between 100 and 200 and so gives 15 days, halfway between 10 and 20.
        // 201 is the start of the open second range and gives its first value, 30. 7 lies in
        // neither range and gets 40 days, the end of the last one.
        var bots = new RuzOriBotSelectionConfiguration { TrophiesToDaysMapping = [new(new(100, 200), new(10, 20), 5), new(new(201), new(30, 40), 9)] };

        Assert.Equal((days, level), bots.CalculateBotDataByTrophyCount(trophies));
    }

    /// <summary>
    /// The ranges end at 10 and go on at 12, so only 11 has no rank. `with` changes a copy and
    /// leaves the household's table as it is.
    /// </summary>
    [Fact]
    public void The_checker_finds_a_gap_in_a_ranged_table() => Assert.Equal(["no artifact rank for the score 11"],
        ArenaBotsValidator.Gaps(Arena with { ArtifactRankScoreToArtifactRank = [new(new(0, 10), 1), new(new(12, int.MaxValue), 2)] }));
}
