/*
 * Turns earned rewards into analytics events and chooses the event name and parameters by the kind
 * of reward. ReportRewardEarned sends summon currencies, shards, characters and player XP to
 * events of their own, and what is left to a default event named after AnalyticsName. The other
 * methods report single events directly. Nothing is stored here: the methods build pairs of name
 * and value and hand them to the analytics manager.
 */
using Game.Analytics;
using Game.Characters;
using Game.Players;
using Game.Stages;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Rewards;

public static class RewardAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportRewardEarned(PlayerReward reward, string? source, long? currBalance, string? sourceDetails)
        {
            // Without a source, the error is logged and the reward isn't reported at all.
            if (source == null)
            {
                VududuzLogger.LogError("ReportEarn: source is empty, it will result in a crash in production");
                return;
            }
            (string, object?) amount = ("Amount", reward.amount), owned = ("Owned?", currBalance);
            (string, object?)[] origin = [("GameSource", source), ("SourceDetails", sourceDetails ?? source)];
            // The first matching case wins, so the special items must stay above the default,
            // which would report them as ordinary items.
            switch (reward)
            {
                case { IsSummonCurrency: true }:
                    analytics.Report("BrewEarned", [amount, ("Brew", RewardAnalyticsNames.AnalyticsBrewName(reward.itemId)), owned, .. origin]);
                    break;
                case { IsDragonSummonCurrency: true }:
                    analytics.Report("DragonEggEarned",
                        [amount, ("Egg", RewardAnalyticsNames.AnalyticsDragonSummonCurrencyName(reward.itemId)), owned, .. origin]);
                    break;
                // The character data must exist for this case. Otherwise the shards fall through
                // to the default event.
                case { IsShardReward: true, AsCharacterBaseData: { } whose }:
                    var (name, kind) = whose.IsDragon ? ("DragonShardsEarned", "Dragon") : ("ShardsEarned", "Hero");
                    analytics.Report(name, [amount, owned, .. origin, ($"{kind}Id", reward.itemId), ($"{kind}Name", whose.displayName)]);
                    break;
                case { IsCharacterReward: true, AsCharacterBaseData: { } recruit }:
                    analytics.ReportRecruit(recruit, source, serialId: -1, sourceDetails);
                    break;
                case { rewardType: RewardType.Artifact or RewardType.energy }:
                    break;                                        // these rewards are reported by other analytics events
                case { IsItem: true, itemId: PLAYER_XP_ITEM_ID }:
                    analytics.ReportPlayerGainedXp(reward.amount, source, sourceDetails);
                    break;
                // Gold becomes "GoldEarned" here, and a boss currency item "EnergyEarned", because
                // AnalyticsName returns "Energy" for it.
                default:
                    analytics.Report($"{reward.AnalyticsName}Earned", [.. origin, amount, owned, .. ItemParameters(reward)]);
                    // An unknown balance ends the report after the earned event, so that no
                    // made-up balance is sent.
                    if (currBalance is not { } balance) break;
                    analytics.ReportCurrencyBalance(reward.AnalyticsName, balance);
                    if (reward is { IsItem: true, itemId: ITEM_ID_MULTI_BATTLE_CURRENCY }) analytics.UpdateMultiBattleCurrency((int)balance);
                    break;
            }
        }

        public void ReportDailyRewardCollect(string? name, int day) => analytics.Report("DailyRewardCollect", ("name", name), ("day", day));

        // Sends the same event name and parameters as the default case of ReportRewardEarned does
        // for gold, so change both together.
        public void ReportGoldEarned(int amount, string source, long? currBalance, string? sourceDetails)
        {
            analytics.Report("GoldEarned", ("Amount", amount), ("GameSource", source), ("SourceDetails", sourceDetails ?? source), ("Owned?", currBalance));
            if (currBalance is { } balance) analytics.ReportCurrencyBalance("Gold", balance);
        }

        public void ReportItemAcquired(string itemName, long balance, long amount) =>
            analytics.Report("ItemAcquired", ("ItemName", itemName), ("ItemAmount", amount), ("Balance", balance));

        public void ReportRewardBlocked(PlayerReward reward, string? source, int maxRewardAmount) => analytics.Report("RewardBlocked",
            ("RewardType", $"{reward.rewardType}"), ("Amount", reward.amount), ("ItemId", reward.itemId), ("Var1", reward.var1),
            ("ItemName", reward.AnalyticsName), ("Source", source), ("MaxRewardAmount", maxRewardAmount));
    }

    /// <summary>
    /// Empty for other rewards, so that spreading it into the event adds nothing.
    /// </summary>
    static (string, object?)[] ItemParameters(PlayerReward reward) =>
        reward.IsItem ? [("ItemType", $"{reward.itemType}"), ("ItemId", reward.itemId), ("EnergyType?", EnergyName(reward.itemId))] : [];

    /// <summary>
    /// Null for items that aren't boss currencies. AnalyticsName decides by item type instead of
    /// id, so a new currency needs an entry in both.
    /// </summary>
    static string? EnergyName(int itemId) => itemId switch
    {
        ITEM_ID_SEASONAL_BOSS_CURRENCY => "SeasonalBossToken",
        ITEM_ID_VAZOVIDI_BOSS_KEYS => "BossKey",
        ITEM_ID_VAZOVIDI_MAP_SCROLLS => "MapScroll",
        _ => null,
    };
}
