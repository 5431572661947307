/*
 * Builds a bot's party from a number of played days. GenerateEnemyPartyByDaysPlayed turns faction
 * and class into a filter and calls GenerateParty, which simulates an army, picks the rarest
 * heroes and has them upgraded. One random number per party, `player`, is the root of the seeds
 * for gifts, summons and upgrades, so these steps don't disturb each other's random sequences.
 * Prizes are cached per summon for the generator's lifetime, while the filtered lists live only
 * for one simulation.
 */
using System.Collections.Concurrent;
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Chance;
using Infrastructure.Logging;
using static Game.Arena.Bots.SlimSummonConfiguration;

namespace Game.Arena.Bots;

/// Simulates a bot's summons day by day, and chooses the rarest heroes for its party.
public sealed class RuzOriBotsGenerator(IBotSummonPoolProvider summons, IRuzOriUpgradedBotHeroProvider upgradedHeroProvider) : IRuzOriBotsGenerator
{
    /// <summary>
    /// Limits the draws of one Fill call, since draws may give nothing or a hero already owned, and
    /// a small pool might never reach the wanted size.
    /// </summary>
    const int MOST_FILLER_DRAWS = 200;

    readonly ConcurrentDictionary<int, (Prize Prize, int Weight)[]> prizes = [];

    public (int HeroCount, IReadOnlyList<ICharacter> Party, ICharacter? Dragon) GenerateEnemyPartyByDaysPlayed(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, CharacterFaction? requiredFaction = null, int? maxPartySize = null, CharacterClasses? requiredClass = null)
    {
        var (size, isFree) = (maxPartySize ?? IPlayer.PARTY_MAX_SIZE, requiredFaction == null && requiredClass == null);
        // A requirement that is null falls back to the hero's own value, which equals itself, so
        // it excludes nobody.
        var (count, party) = GenerateParty(botConfiguration, daysPlayed, size,
            isFree ? null : hero => (requiredFaction ?? hero.faction) == hero.faction && (requiredClass ?? hero.classId) == hero.classId);
        // The count is that of the whole army, which may exceed the party's size. A smaller one
        // means a short party, which is logged and still returned.
        if (count >= size) return (count, party, null);

        var (faction, kind) = (requiredFaction?.ToString() ?? "Any", requiredClass?.ToString() ?? "Any");
        VududuzLogger.LogReportedErrorOnce(
            $"Failed to simulate a full enemy party for days={daysPlayed}, faction={faction}, class={kind}. Generated count={count}",
            $"{nameof(GenerateEnemyPartyByDaysPlayed)}.{faction}.{kind}");
        return (count, party, null);
    }

    public (int HeroCount, IReadOnlyList<ICharacter> Party) GenerateParty(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, int size, Predicate<CharacterBaseData>? isWanted)
    {
        var player = GameRandom.Next();
        var army = SimulateArmyForDaysPlayed(botConfiguration, daysPlayed, isWanted, size, player);
        // Equal rarities are ordered by a number derived from player and hero id, so the choice
        // among them doesn't depend on who was summoned first. Only the heroes taken are upgraded.
        var party = army.OrderByDescending(hero => hero.Rarity, ObjectRarityExtension.COMPARER).ThenBy(hero => SeedFor(player, hero.id)).Take(size)
            .Select(hero => CreateUpgradedHero(botConfiguration, hero.id, daysPlayed, player)).ToList();
        // Without this the party would stand in order of rarity.
        party.Shuffle();
        return (army.Count, party);
    }

    /// A separate random seed for each purpose, so that simulating an arena bot for more days doesn't change earlier results.
    static int SeedFor(int player, int salt) => unchecked((player ^ salt * 7919) * 1_000_003 & int.MaxValue);

    ICharacter CreateUpgradedHero(RuzOriBotSelectionConfiguration bots, int baseId, int days, int player)
    {
        // Seeding by hero keeps his upgrades independent of which other heroes are in the party
        // and of their order.
        using var randomScope = GameRandom.ScopedOverride(SeedFor(player, baseId));
        var hero = upgradedHeroProvider.CreateUpgradedCharacter(bots, baseId, days * bots.XpPerHeroPerDay, days * bots.LesserPotionPerHeroPerDay, days);
        // A rarity without a weight entry counts as 0, and zero weights are dropped before the
        // selection below.
        var rarities = bots.ArtifactSetWeightsPerRarity
            .Select(entry => new Weighted<ObjectRarity> { Value = entry.Key, Weight = entry.Value?.OnDay(days) ?? 0 });
        // The daily part is cut to a whole number: 1 artifact at the start and 0.1 per day give 1
        // + 2 = 3 after 25 days. The number of valid artifact types is the upper limit.
        upgradedHeroProvider.SelectRandomEnemyArtifacts(bots, hero,
            numOfArtifacts: Math.Min(ArtifactTypeExtensions.AllValidArtifactValues.Count,
                bots.StartingArtifactsCount + (int)(bots.NumberOfArtifactsPerDay * days)),
            weightedSetRarities: [.. rarities.Where(rarity => rarity.Weight > 0)], accessoryProbabilityBaseline: bots.AccessoryProbabilityPerDay * days,
            artifactRankScoreBaseline: bots.ArtifactRankScorePerDay * days, artifactLevelScoreBaseline: bots.ArtifactLevelScorePerDay * days);
        return hero;
    }

    /// Simulates the summons of an arena bot who has played for this number of days. Returns the heroes in the order of summoning.
    List<CharacterBaseData> SimulateArmyForDaysPlayed(RuzOriBotSelectionConfiguration bots, int days, Predicate<CharacterBaseData>? filter,
        int size, int player)
    {
        List<CharacterBaseData> army = [];
        Peers peers = [];                                            // cached between draws, since hundreds of them choose among the same heroes
        // The roll comes before the checks of the hero, so a rejected hero uses up a number too
        // and the filter doesn't shift the rolls of later gifts. With a probability of 0.3, rolls
        // from 0.3 upwards add the hero.
        using (GameRandom.ScopedOverride(SeedFor(player, 0)))
            foreach (var gift in bots.HeroInjections.Where(entry => entry.Day <= days).SelectMany(entry => entry.Heroes))
                if (GameRandom.NextFloat(0, 1) >= gift.Probability
                    && DataLoader.GetCharactersBaseDataByID(gift.HeroId) is { IsSupported: true } hero && filter?.Invoke(hero) != false) Join(hero);

        foreach (var summon in summons.FixedSummons)
        {
            // Salts below 0 belong to summons, 0 to the gifts and hero ids to the upgrades. As
            // each summon has its own sequence, more days only add draws to its end.
            using var randomScope = GameRandom.ScopedOverride(SeedFor(player, -1 - summon.Id));
            // Fractions of a draw are lost: 0.4 per day over 7 days is 2.8, so 2 draws.
            for (var draws = (int)(DrawsPerDay(bots, summon.Id) * days); draws > 0; draws--) Join(PerformSummon(summon, filter, peers));
        }

        // These draws run outside the seeded scopes above and take their numbers from the
        // surrounding GameRandom.
        Fill(filter, peers);
        // If the filter leaves too few heroes, others fill the army. This needs a new cache,
        // because the keys of Peers don't include the filter and the old lists hold filtered
        // heroes only.
        if (filter != null) Fill(null, []);
        return army;

        void Join(CharacterBaseData? hero)
        {
            // Draws without a hero and repeated heroes change nothing, so army.Count is the number
            // of different heroes.
            if (hero != null && !army.Contains(hero)) army.Add(hero);
        }

        void Fill(Predicate<CharacterBaseData>? by, Peers known)
        {
            if (summons.FixedSummons.FirstOrDefault(summon => summon.Id == DAILY) is not { } filler) return;
            for (var draw = 0; draw < MOST_FILLER_DRAWS && army.Count < size; draw++) Join(PerformSummon(filler, by, known));
        }
    }

    static float DrawsPerDay(RuzOriBotSelectionConfiguration bots, int summonId) => summonId switch
    {
        DAILY => bots.DailySummonsPerDay,
        KING => bots.KingSummonsPerDay,
        VALOR => bots.ValorSummonsPerDay,
        SUPREME => bots.SupremeSummonsPerDay,
        _ => 0,
    };

    /// Selects a random hero from a summon, for a simulated arena opponent. Null if the result is a common hero, since players don't keep those, or if no
    /// hero passes the filter. `peers` caches the possible heroes for further calls with the same filter.
    CharacterBaseData? PerformSummon(SlimSummonConfiguration summon, Predicate<CharacterBaseData>? filter, Peers peers)
    {
        // The rarity is rolled before the filter applies, so a filter narrows the choice within a
        // rarity but doesn't change the odds of the rarities.
        var rarity = summon.CategoryProbabilityMap.GetRandomEnumValueByWeights();
        if (rarity == ObjectRarity.Common) return null;
        // Prizes without a hero stay in the list whatever the rarity or filter, so they can be
        // drawn and are then reported below.
        if (!peers.TryGetValue((summon.Id, rarity), out var wanted))
            peers[(summon.Id, rarity)] = wanted =
                [.. PrizesOf(summon).Where(entry => entry.Prize.Hero is not { } hero || (hero.Rarity == rarity && filter?.Invoke(hero) != false))];
        if (wanted.Count == 0) return null;
        var drawn = wanted.RandomElementForWeights().Item;
        if (drawn.Hero is null) VududuzLogger.LogReportedErrorOnce(
            $"Drawing reward from fixed summon with id {summon.Id} did not produce a hero reward. Ignoring draw. Generated reward: {drawn.Reward}",
            $"{nameof(PerformSummon)}.{summon.Id}");
        return drawn.Hero;
    }

    (Prize Prize, int Weight)[] PrizesOf(SlimSummonConfiguration summon) => prizes.GetOrAdd(summon.Id, _ =>
        [.. summon.RewardBundle.GetFilteredProbabilities()
            .Select(entry => (new Prize(HeroOf(entry.playerReward!), entry.playerReward!), Math.Max(entry.weight, 0)))]);

    /// <summary>
    /// Shards count as the whole hero. Other rewards, and heroes that are unknown or not supported,
    /// give null.
    /// </summary>
    static CharacterBaseData? HeroOf(PlayerReward reward) =>
        (reward.IsCharacterReward || reward.IsShardReward) && DataLoader.GetCharactersBaseDataByID(reward.itemId) is { IsSupported: true } hero ? hero : null;

    /// <summary>
    /// Reward is kept beside the hero so that the log can show what was drawn when Hero is null.
    /// </summary>
    readonly record struct Prize(CharacterBaseData? Hero, PlayerReward Reward);

    /// The heroes that a summon can give, with their weights, by the summon's id and the rarity.
    sealed class Peers : Dictionary<(int Summon, ObjectRarity Rarity), IReadOnlyList<(Prize Prize, int Weight)>>;
}
