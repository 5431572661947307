/*
 * Builds the analytics events for single results of hero and dragon summons. Both methods combine
 * the summon's configuration, the reward and the details shared by the series into a list of named
 * values, and insert the entries from Boost, which depend on the attached featured event. The
 * names and texts are what analytics receives, so changing one changes the reported data.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Summons.Featured;

namespace Game.Summons;

/// <summary>
/// The names are sent as text, except that dragon summons replace Brew with the kind of egg.
/// </summary>
public enum AnalyticsSummonCost { Brew, ExtraFree, SaleFree }

/// Details that are reported with every summon of a series.
public readonly record struct SummonAnalyticsDetails(PerformSummonResult Result, AnalyticsSummonCost Cost, bool IsMultiSummon);

public static class SummonAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportSummonPerformed(
            SummonInstanceData summonInstance, CharacterBaseData hero, PlayerReward reward, bool isHeroAlreadyOwned, SummonAnalyticsDetails details)
        {
            var (summon, result, isShards) = (summonInstance.Config, details.Result, reward.IsShardReward);
            // Entries whose names end in a question mark get null when they don't apply, such as
            // ShardsAmount? for a whole hero. There is one mercy entry per rarity in the order,
            // for example MercyEpicCount?, which is null if the result has no count for it.
            analytics.Report("Summon",
            [
                ("HeroId", hero.id), ("HeroName", hero.displayName), ("HeroRarity", $"{hero.Rarity}"),
                ("SummonName", summon.isSeasonalSummon ? "Seasonal Summon" : summon.analyticsName),
                ("IsDuplicate", isHeroAlreadyOwned), ("SummonSerial", result.summonSerial), ("IsMultiSummon", details.IsMultiSummon),
                ("IsBackendPredefined", result.isBackendPredefined), ("Cost", $"{details.Cost}"),
                .. ObjectRarityExtension.OBJECT_RARITY_ORDER
                    .Select(rarity => ($"Mercy{rarity}Count?", (object?)(result.mercyTries?.TryGetValue(rarity, out var tries) == true ? tries : null))),
                .. Boost(summonInstance, details.IsMultiSummon, "Hero"),
                ("BoostMultiplier?", result.boostedHeroMultiplier > 0 ? result.boostedHeroMultiplier : null),
                ("ShardsAmount?", isShards ? reward.amount : null),
                ("PoolBarProgress?", summon.isHeroPoolSummon ? result.milestoneRewardWins : null),
            ]);
        }

        // Unlike for heroes, the shard amount of a whole dragon is sent as 0, not null.
        public void ReportDragonSummonPerformed(
            SummonInstanceData summonInstance, CharacterBaseData dragon, PlayerReward reward, bool isMaxedDragon, int dragonCoinsEarned,
                SummonAnalyticsDetails details)
        {
            var (summon, result) = (summonInstance.Config, details.Result);
            // False too if the summon has no cost. It changes the summon's name and turns the cost
            // Brew into "Featured Egg" instead of "Egg"; the free costs keep their own names.
            var isFeatured = summon.cost?.currency == SummonCurrency.DRAGON_FEATURED;
            analytics.Report("DragonSummon",
            [
                ("SummonResult", reward.IsShardReward ? "Shards" : "Dragon"), ("ShardsAmount", reward.IsShardReward ? reward.amount : 0),
                ("DragonId", dragon.id), ("DragonName", dragon.displayName),
                ("SummonName", isFeatured ? $"Featured {summon.analyticsName}" : summon.analyticsName),
                ("SummonSerial", result.summonSerial), ("IsMultiSummon", details.IsMultiSummon), ("IsBackendPredefined", result.isBackendPredefined),
                ("Cost", details.Cost != AnalyticsSummonCost.Brew ? $"{details.Cost}" : isFeatured ? "Featured Egg" : "Egg"),
                .. Boost(summonInstance, details.IsMultiSummon, "Dragon"),
                ("MaxedDragon", isMaxedDragon), ("DragonCoinsEarned", dragonCoinsEarned),
            ]);
        }
    }

    /// <summary>
    /// Yields nothing without an event. `kind` becomes part of the names: "Dragon" gives
    /// BoostedDragonId.
    /// </summary>
    static IEnumerable<(string, object?)> Boost(SummonInstanceData summon, bool isMultiSummon, string kind)
    {
        if (summon.featuredSummonEventData is not { eventDto: { } activeEvent } attached) yield break;
        // A multi-summon sale counts as a boost only for multi-summons, other events only if they
        // are boosted. The featured hero below is independent of this: a single summon during a
        // sale has no Boost entry, but still names the hero if there is one.
        if (activeEvent.eventType == FeaturedSummonType.MultiSummonSale ? isMultiSummon : attached.IsBoostedEvent)
            yield return ("Boost", BoostedSummonUtils.GetBoostedSummonAnalyticsName(summon));
        if (summon.FeaturedHero is not { } hero) yield break;
        yield return ($"Boosted{kind}Id", hero.id);
        yield return ($"Boosted{kind}Name", hero.displayName);
    }
}
