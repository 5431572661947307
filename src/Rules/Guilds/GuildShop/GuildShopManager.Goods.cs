/*
 * Builds the tiles of the goods that the guild shop offers for the player's level, and clears the
 * day's choices. ShowGoods rolls an artifact for each slot and a dragon food where the day's data
 * has none yet, so calling it again shows the same goods. ArtifactTile turns a rolled artifact
 * into an ordinary shop item, and Tile registers items with their purchase data and limits.
 * ForgetGoods empties the choices, so the next ShowGoods rolls new ones.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Logging;
using static Game.Guilds.GuildShop.GuildShopDataConfig;

namespace Game.Guilds.GuildShop;

/// The part that manages the items that the guild shop offers today.
public sealed partial class GuildShopManager
{
    /// <summary>
    /// Marks the saved items of generated artifacts. ForgetGoods finds them by it, so changing it
    /// would leave earlier ones in the player's data.
    /// </summary>
    const string ArtifactPrefix = "guild_shop_artifact_";

    /// Removes the items that the guild shop offers today. New artifacts are generated, and the purchase limits of all other items are reset.
    void ForgetGoods(IPlayer player, GuildShopDailyData today)
    {
        today.ClearSelections();
        player.data.shopItemInstanceDatas.RemoveAll(item => item.config?.uniqueId?.StartsWith(ArtifactPrefix, StringComparison.Ordinal) == true);
        // Takes the ids from all level ranges, so that goods bought before the player rose to
        // another range are reset too.
        var ids = content.Configs.SelectMany(tier => tier.Config.Items.Concat(tier.Config.DragonFoodItems))
            .Select(item => item.Item.config.uniqueId).ToHashSet();
        foreach (var item in player.data.shopItemInstanceDatas.Where(item => ids.Contains(item.config?.uniqueId))) item.limitPurchaseCount = 0;
    }

    /// <summary>
    /// A level too low for the shop gives an empty list. Artifacts come first, then the food, then
    /// the other items; artifacts without a known set are dropped.
    /// </summary>
    void ShowGoods(IPlayer player, GuildShopDailyData today) => ViewModelItems = content.GetGuildShopDataConfig(player.Level) is not { } shop ? [] :
    [
        .. shop.ArtifactItems.Select((slot, index) => ArtifactTile(player, Roll(today, slot, index))).OfType<ShopItemSingleViewModel>(),
        .. shop.DragonFoodItems.Count == 0 ? [] : new[] { Tile(player, FoodOfTheDay(today, shop.DragonFoodItems)) },
        .. shop.Items.Select(item => Tile(player, item)),
    ];

    static GuildShopArtifactSelectionData Roll(GuildShopDailyData today, GuildShopArtifactItemData slot, int index)
    {
        var selection = today.GetOrCreateSelection(index);
        if (selection.Reward == null)
        {
            // Copied because the mutation works in place and would otherwise change the loaded
            // content for later rolls.
            var reward = slot.ArtifactReward.GetCopy();
            slot.ArtifactRewardMutationData?.MutateRewardsInPlace([reward]);
            selection.UpdateWithReward(reward);
        }
        // Stands outside the condition, so that a saved reward without an id gets one as well.
        selection.EnsurePersistentId();
        return selection;
    }

    /// <summary>
    /// Needs a list that isn't empty, which ShowGoods checks. Rolls again when the index is out of
    /// range, after a reset or when the player's list has become shorter: index 4 with 3 foods is
    /// replaced by 0, 1 or 2.
    /// </summary>
    static GuildShopItemData FoodOfTheDay(GuildShopDailyData today, IReadOnlyList<GuildShopItemData> all)
    {
        if (today.selectedDragonFoodIndex < 0 || today.selectedDragonFoodIndex >= all.Count) today.selectedDragonFoodIndex = GameRandom.Next(all.Count);
        return all[today.selectedDragonFoodIndex];
    }

    /// The tile of the guild shop that sells the selected artifact, which can only be bought once. Null if the game's content doesn't contain the artifact's
    /// set.
    ShopItemSingleViewModel? ArtifactTile(IPlayer player, GuildShopArtifactSelectionData selection)
    {
        var reward = selection.Reward!.GetCopy();
        if (DataLoader.GetArtifactSetDataById(reward.itemId) is not { } set)
        {
            VududuzLogger.LogReportedErrorOnce($"Could not find artifact set data for id {reward.itemId}.", "GuildShop_Artifact_SetMissing");
            return null;
        }
        // The persistent id keeps the item the same through the day, so its single purchase stays
        // counted. An equal artifact rolled later gets another id and can be bought again.
        var id = $"{ArtifactPrefix}{reward.itemId}_{(int)reward.ArtifactType}_{reward.amount}_{reward.ArtifactExtraSubModifiers}_{selection.PersistentId}";
        return Tile(player, new(new()
        {
            config = new() { uniqueId = id, rewards = [reward], gameResourceCost = GetArtifactCost(reward) },
            displayData = new() { displayName = set.LocalizedName, shouldTranslateDisplayName = false, analyticsDisplayName = set.LocalizedName },
        }, Limit: 1, ShopItemLimitType.TotalPurchaseLimit));
    }

    /// An item of the guild shop. Uses a copy of the item's configuration, since the loaded content must not be changed.
    ShopItemSingleViewModel Tile(IPlayer player, GuildShopItemData item)
    {
        // A limit of 0 means unlimited, which also leaves out the unlock time at midnight.
        var (itemConfig, isLimited) = (item.Item.config, item.Limit > 0);
        var config = new ShopItemConfig
        {
            uniqueId = itemConfig.uniqueId,
            bundleId = itemConfig.uniqueId,
            rewards = itemConfig.rewards,
            currency = PurchaseCurrency.ConsumableItem,
            consumableCurrencyItemId = ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY,
            gameResourceCost = itemConfig.gameResourceCost,
            limitType = isLimited ? item.LimitType : ShopItemLimitType.Unlimited,
            limitCount = item.Limit,
            overrideNextUnlockTime = isLimited ? Midnight : null,
        };
        // The instance data must exist before the batch limit can be set, because the number of
        // purchases left is read from it.
        var data = player.GetOrCreateShopItemInstanceData(item.Item with { config = config }, clock);
        config.maxBatchPurchaseLimit = data.GetPurchasesLeft(clock);
        return new(nonFiatBroker.RegisterOrUpdateInstance(data), item.Item.displayData, clock);
    }

    /// <summary>
    /// Multiplies the factors for hammers, rank and type by a constant and cuts off the fraction:
    /// 1.5 * (3 * (1 * 15)) is 67.5 and costs 67. The amount is the artifact's rank and must be an
    /// index of ArtifactCostMultPerRank, which GuildShopValidator checks for the configured slots.
    /// </summary>
    int GetArtifactCost(PlayerReward artifact)
    {
        var hammers = economy.ArtifactCostMultPerHammer;
        // Beyond the end of the table the factor is 1: with 4 entries, a value of 3 takes the last
        // and 4 gives 1.
        var hammer = artifact.ArtifactExtraSubModifiers < hammers.Count ? hammers[artifact.ArtifactExtraSubModifiers] : 1;
        return (int)(hammer * (economy.ArtifactCostMultPerRank[artifact.amount]
            * (economy.ArtifactCostMultPerType[artifact.ArtifactType] * economy.ArtifactCostMultConst)));
    }
}
