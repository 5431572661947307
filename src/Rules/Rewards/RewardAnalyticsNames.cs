using Game.Artifacts;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Rewards;

/// The names of rewards in analytics events. They don't depend on the language.
public static class RewardAnalyticsNames
{
    extension(PlayerReward reward)
    {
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

    public static string AnalyticsBrewName(int itemId) => itemId switch
    {
        ITEM_ID_COMMON_SUMMON_CURRENCY => "Daily",
        ITEM_ID_UNCOMMON_SUMMON_CURRENCY => "King",
        ITEM_ID_HALLOWEEN_SUMMON_CURRENCY => "Halloween",
        ITEM_ID_CHRISTMAS_SUMMON_CURRENCY => "Christmas",
        ITEM_ID_PREMIUM_SUMMON_CURRENCY => "Supreme",
        ITEM_ID_VALOR_SUMMON_CURRENCY => "Valor",
        ITEM_ID_HERO_POOL_SUMMON_CURRENCY => "HeroPool",
        _ => "Unknown",
    };

    public static string AnalyticsDragonSummonCurrencyName(int itemId) => itemId switch
    {
        ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY => "DragonEgg",
        ITEM_ID_DRAGON_FEATURED_SUMMON_CURRENCY => "DragonEggPremium",
        ITEM_ID_DRAGON_HALLOWEEN_SUMMON_CURRENCY => "DragonEggHalloween",
        ITEM_ID_DRAGON_CHRISTMAS_SUMMON_CURRENCY => "DragonEggChristmas",
        ITEM_ID_DRAGON_ICE_SUMMON_CURRENCY => "DragonEggIce",
        ITEM_ID_DRAGON_EASTER_SUMMON_CURRENCY => "DragonEggEaster",
        ITEM_ID_DRAGON_MAY_SUMMON_CURRENCY => "DragonEggMothersMay",
        ITEM_ID_TOWERS_ARENA_CHEST_REWARD_BOX => "DragonEggSolarTower",
        ITEM_ID_DRAGON_OASIS_SUMMON_CURRENCY => "DragonEggOasis",
        ITEM_ID_DRAGON_TAINTED_FALL_SUMMON_CURRENCY => "DragonEggTaintedFall",
        ITEM_ID_DRAGON_CHRISTMAS_2026_SUMMON_CURRENCY => "DragonEggChristmas2026",
        _ => "Unknown",
    };
}
