using Game.Artifacts;
using Game.Offers;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Content;

namespace Game.Guilds.GuildShop;

/// The items that the guild shop sells to players from a certain level on, for guild coins.
public sealed class GuildShopDataConfig
{
    public const int GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST = 25;

    /// The reward for each other guild member when a player buys the guild shop's pack that costs diamonds. Must be copied before it is given.
    public static PlayerReward GUILD_DIAMONDS_OFFER_MEMBERS_REWARD { get; } =
        new(RewardType.item, 25, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY, PurchaseableItemTypes.GuildShopCurrency);

    /// The artifact slots of the guild shop. A new artifact is generated for each of them every day.
    public IReadOnlyList<GuildShopArtifactItemData> ArtifactItems { get; init; } = [];

    /// The types of dragon food in the guild shop, which offers one of them each day.
    public IReadOnlyList<GuildShopItemData> DragonFoodItems { get; init; } = [];
    public IReadOnlyList<GuildShopItemData> Items { get; init; } = [];

    /// The packs in the order in which the guild shop shows them.
    public IReadOnlyList<OfferData> Offers { get; init; } = [];

    /// An item of the guild shop. Limit is how often a player can buy it in the period of LimitType, or 0 for any number of times.
    public sealed record GuildShopItemData(ShopItemSingleData Item, int Limit = 0, ShopItemLimitType LimitType = ShopItemLimitType.DailyPurchaseLimit);

    public sealed record GuildShopArtifactItemData(PlayerReward ArtifactReward, ArtifactRewardMutationData? ArtifactRewardMutationData = null);
}

/// The guild shop's items by player level, the lowest level first.
[Table("guilds/shop.json")]
public sealed class GuildShopDataConfigProvider
{
    public IReadOnlyList<GuildShopDataConfigProviderItem> Configs { get; init; } = [];

    /// The shop's items for a player of this level. Null if the level is too low for the shop.
    public GuildShopDataConfig? GetGuildShopDataConfig(int playerLevel) => Configs.LastOrDefault(tier => tier.MinPlayerLevel <= playerLevel)?.Config;

    public sealed record GuildShopDataConfigProviderItem(int MinPlayerLevel, GuildShopDataConfig Config);
}

/// Checks that all items in the guild shop cost guild coins, and that its packs give nothing else.
sealed class GuildShopValidator(GuildShopDataConfigProvider shop, PlayerRewardsPacksData packs, GameEconomyDataObject economy) : IContentValidator
{
    const string Place = "guilds/shop.json";

    public IEnumerable<string> Mistakes()
    {
        if (shop.Configs.Count == 0) yield break;                          // tests can use content without a shop
        var levels = shop.Configs.Select(tier => tier.MinPlayerLevel).ToList();
        if (levels[0] != 1 || !levels.SequenceEqual(levels.Distinct().Order())) yield return $"{Place}: the levels begin with 1 and ascend";

        var goods = shop.Configs.SelectMany(tier => tier.Config.Items.Concat(tier.Config.DragonFoodItems)).Select(item => item.Item.config).ToList();
        foreach (var item in goods.Where(item => item.gameResourceCost < 1 || item.rewards is not [_, ..]))
            yield return $"{Place}: {item.uniqueId} must give something for guild coins";
        foreach (var group in goods.CountBy(item => item.uniqueId ?? "").Where(group => group.Value > 1))
            yield return $"{Place}: {group.Value} goods are called \"{group.Key}\"";

        foreach (var slot in shop.Configs.SelectMany(tier => tier.Config.ArtifactItems))
        {
            if (!slot.ArtifactReward.IsArtifactReward) yield return $"{Place}: an artifact's slot rolls no {slot.ArtifactReward.rewardType}";
            foreach (var rank in (slot.ArtifactRewardMutationData?.possibleRanks.Select(rank => rank.Value) ?? []).Append(slot.ArtifactReward.amount)
                .Where(rank => rank < 1 || rank >= economy.ArtifactCostMultPerRank.Count))
                yield return $"{Place}: an artifact of rank {rank} has no price";
        }

        foreach (var serial in GameConsts.GuildShop.OFFER_SERIAL_IDS)
            if (packs.GetPackBySerialId(serial)?.tiers is not [_, ..] tiers
                || tiers.Exists(tier => tier.rewards is not [{ itemId: ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY }]))
                yield return $"rewards/reward-packs.json: each day of the pack {serial} brings guild coins and nothing else";
        foreach (var offer in shop.Configs.SelectMany(tier => tier.Config.Offers))
            if (!GameConsts.GuildShop.OFFER_BUNDLE_IDS.Contains(offer.UniqueIdWithFallback)) yield return $"{Place}: {offer.id} is no pack of the guild's shop";
    }
}
