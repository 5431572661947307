/*
 * Collects content mistakes as readable lines, prefixed with the place to correct. Mistakes joins
 * the results of three helpers, for tier order, victory milestones and score bands, with a few
 * checks of its own on medals, bots, victory rewards and maps. The helpers only yield messages, so
 * one run reports problems from all the tables together.
 */
using Game.Arena.Bots;
using Game.Rewards;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.Arena;

/// Checks the arenas' content: tiers in ascending order, rewards for each tier, and battle maps.
sealed class ArenasValidator(MainArenaTiers arena, TowersArenaTiers raids, RuzOriTierMapsConfig maps, TowersArenaBattleMaps raidsMaps,
    GameEconomyDataObject economy)
    : IContentValidator
{
    /// <summary>
    /// Without main arena tiers the raids, maps and economy checks are skipped too. The metals pass
    /// if their map counts leave one distinct value, and the product of the two fallback counts is
    /// 0 as soon as either list is empty.
    /// </summary>
    public IEnumerable<string> Mistakes() => arena.tierConfigs.Count == 0 ? [] :                  // tests can use content without arenas
    [
        .. Ladder(arena.tierConfigs).Select(mistake => $"arena/tiers.json: {mistake}"),
        .. arena.tierConfigs.Where(tier => tier.MedalReward == null || tier.BotBattlesCount is < 0 or > 10)
            .Select(tier => $"arena/tiers.json: {tier.Type} needs medals, and 0 to 10 bots"),
        .. Ladder(raids.towersArenaTierConfigs).Select(mistake => $"arena/raids-tiers.json: {mistake}"),
        .. raids.towersArenaTierConfigs.Where(tier => tier.BattleRewardBundle == null)
            .Select(tier => $"arena/raids-tiers.json: {tier.Type} has nothing for a victory"),
        .. Milestones(economy.milestonesPerTier).Select(mistake => $"players/economy.json: {mistake}"),
        .. Milestones(raids.towersArenaMilestonesPerTier).Select(mistake => $"arena/raids-tiers.json: {mistake}"),
        .. new[] { maps.bronze, maps.silver, maps.gold, maps.diamond }.DistinctBy(metal => metal.Count).Count() == 1
            ? [] : new[] { "arena/maps.json: all metals need equally many maps" },
        .. maps.fallbackMaps.Count * raidsMaps.fallbackMaps.Count > 0 ? [] : new[] { "arena: both lists of maps need some to fall back on" },
        .. Bands(economy.arenaBotSelectionConfiguration.TrophyToScoreDeltasMapping).Select(mistake => $"players/economy.json: {mistake}"),
    ];

    static IEnumerable<string> Ladder(IReadOnlyList<TierConfig> tiers)
    {
        // Comparing the whole sequence catches a missing, repeated or misplaced tier with one
        // message.
        if (!tiers.Select(tier => tier.Type).SequenceEqual(TierTypeExtensions.orderedTiers))
            yield return "the tiers stand from the lowest to the highest, each once";
        // Pairs each tier with the next one. Scores must rise strictly: 0, 100, 100 gives the
        // pairs (0, 100) and (100, 100), and the second is reported.
        foreach (var (lower, higher) in tiers.Zip(tiers.Skip(1)))
            if (lower.MinScore >= higher.MinScore) yield return $"{higher.Type} begins no higher than {lower.Type}";
        // Comparing with true also reports a tier whose Reward is null.
        foreach (var tier in tiers)
            if (tier.Reward?.IsChanceReward != true) yield return $"{tier.Type} has no chest";
    }

    /// <summary>
    /// Gives at most one message per tier. A missing configuration counts as an empty list, and the
    /// test for 0 wins comes first so that tier.Value is not null in the last condition. Wins of 1,
    /// 3, 3 fail at the pair (3, 3).
    /// </summary>
    static IEnumerable<string> Milestones(IEnumerable<KeyValuePair<TierType, RuzOriVictoryMilestonesConfiguration?>> tiers) =>
        from tier in tiers
        let wins = (tier.Value?.Milestones ?? []).Select(milestone => milestone.Wins).ToList()
        where wins.Count == 0 || wins[0] < 1 || wins.Zip(wins.Skip(1)).Any(pair => pair.First >= pair.Second)
            || tier.Value!.Milestones.Any(milestone => milestone.Reward == null)
        select $"the barrels of {tier.Key} need rewards and ever more wins";

    /// <summary>
    /// Neighbouring bands must share their border exactly: 0 to 0.5 followed by 0.6 to 1 is
    /// reported with 0.5. An empty list gives no mistakes.
    /// </summary>
    static IEnumerable<string> Bands(IReadOnlyList<TrophyRatioToScoreDeltas> bands)
    {
        if (bands is [var first, ..] && first.RatioRange.Min > 0) yield return "the points begin at the ratio 0";
        foreach (var (lower, higher) in bands.Zip(bands.Skip(1)))
            if (lower.RatioRange.Max != higher.RatioRange.Min) yield return $"no points for a ratio of {lower.RatioRange.Max}";
    }
}
