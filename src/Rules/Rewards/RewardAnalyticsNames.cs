/*
 * Maps rewards and summon currency ids to fixed names, which RewardAnalytics uses as event names
 * and parameter values.
 */
using Game.Artifacts;
using Game.Rewards.Items;
using Game.Summons;

namespace Game.Rewards;

/// The names of rewards in analytics events. They don't depend on the language.
public static class RewardAnalyticsNames
{
    extension(PlayerReward reward)
    {
        // Shards of an unknown or unsupported character give an empty name. Types without a case
        // use their enum name, so renaming such a member also renames its events.
        public string AnalyticsName => reward.rewardType switch
        {
            RewardType.gold => "Gold",
            RewardType.xp => "XP",
            RewardType.diamond => "Diamonds",
            RewardType.item => reward.itemType is PurchaseableItemTypes.VazovidiCurrency or PurchaseableItemTypes.SeasonalBossBattleCurrency
                ? "Energy" : "Item",
            RewardType.dailyPack => $"Pack{reward.itemId}",
            RewardType.Shard => reward.AsCharacterBaseData is { IsSupported: true } character ? $"{character.displayName} Shards" : "",
            RewardType.Glyph => $"{GlyphTypeNames.AnalyticsName(reward.GlyphType)} R{reward.GlyphRank}",
            RewardType.StickerPack => $"{reward.StickerPackRarity} Sticker Pack",
            RewardType.StickerJoker => "Sticker Golden Joker",
            RewardType.StickerCard => $"Sticker {reward.var1}/{reward.itemId}",
            RewardType.StickerStarDust => "Sticker Star Dust",
            _ => $"{reward.rewardType}",
        };
    }

    /// <summary>
    /// A dragon currency gives "Unknown" here, just like an id that isn't a summon currency.
    /// </summary>
    public static string AnalyticsBrewName(int itemId) =>
        SummonCurrencyInfo.OfItem(itemId) is { IsDragon: false } brew ? brew.RewardName : "Unknown";

    /// <summary>
    /// The counterpart of AnalyticsBrewName: only dragon currencies have a name here, others give
    /// "Unknown".
    /// </summary>
    public static string AnalyticsDragonSummonCurrencyName(int itemId) =>
        SummonCurrencyInfo.OfItem(itemId) is { IsDragon: true } egg ? egg.RewardName : "Unknown";
}
