/*
 * Builds the sections of the dragon shop: one with shards, created from the dragons that still
 * need some, and one for each category in the economy data. Init first begins a new day if the old
 * one has expired, then replaces Sections and raises OnRefreshed. It runs again after each
 * purchase in this shop and when the countdown of a shard tile ends. The legendary dragon of the
 * day, its expiry and the number of shards bought are shared through the player's save data.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Shop;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Dragons;

/// The shop for dragons' items and for shards of all dragons that can still gain a rank. Only one legendary dragon is offered each day, with a few shards.
public sealed class DragonsShopViewModel(
    ILocalPlayerProvider players, IPlayerShardsManager shards, NonFiatIAPBroker broker,
    ISaveGameService saves, ITimeProvider clock, IAnalyticsManager analytics) : IDragonsShopViewModel
{
    public event Action? OnRefreshed;

    public IReadOnlyList<ShopItemsTabViewModel.Section> Sections { get; private set; } = [];

    static GameEconomyDataObject Economy => DataLoader.GameEconomyData;

    DragonsShopSaveData Day => players.Player.data.DragonsShopSaveData;

    /// <summary>
    /// A legendary dragon with base ID 310 gives "dragon.shard.legendary.310". The ID is saved for
    /// the dragon of the day and compared later, so a change of format would hide that dragon until
    /// the next day.
    /// </summary>
    public static string CreateItemId(ObjectRarity rarity, int characterBaseId) => $"dragon.shard.{rarity.ToString().ToLowerInvariant()}.{characterBaseId}";

    public void Init()
    {
        // Must come before ShardItems, which finds the legendary dragon by its saved ID.
        BeginDayIfDue();
        var dragons = ShardItems().ToList();
        // Without missing shards there is no shard section, and the categories move up by one. The
        // index of a category is therefore not fixed.
        Sections = [.. dragons.Count == 0 ? [] : new[] { Section("DragonsShop.ShardsSectionTitle", dragons) },
            .. Economy.DragonShopCategories.Select(CategorySection)];
        OnRefreshed?.Invoke();
    }

    public void HandleIapPurchased(IAPBase? item, int quantity)
    {
        if (item is not ShopItemInstance { ShopType: ShopItemInstance.ShopTypes.DragonsShop }) return;
        // The purchase has changed how many shards are missing or left in stock, so the tiles are
        // built again.
        Init();
        // Only the first reward is reported, multiplied by the quantity: five purchases of one
        // shard give an amount of 5. The item must have at least one reward.
        var reward = PurchaseService.Multiply(item.Rewards, quantity)[0];
        analytics.ReportDragonShopPurchase(reward,
            reward.IsShardReward ? shards.GetShardCount(reward.itemId) : players.Player.itemAmount(reward.itemType, reward.itemId));
    }

    static ShopItemsTabViewModel.Section Section(string title, IReadOnlyList<ShopItemSingleViewModel> items)
        => new(title.Translate(), ShopSectionLinkType.None, items);

    /// Starts a new day in the dragon shop after midnight, even if the system clock was ahead once. The legendary dragon of the day is saved immediately, so
    /// that a restart doesn't change it.
    void BeginDayIfDue()
    {
        // At half a second before midnight, this is already the next day, so the midnight below is
        // the one after it.
        var (shopData, now) = (Day, clock.Now.AddSeconds(1));         // countdowns can end slightly early
        var midnight = now.Date.AddDays(1).toRoundedTimestamp();
        // The current day goes on. If the clock was five days ahead when the expiry was saved, it
        // would lie days in the future, so it is cut to the coming midnight.
        if (shopData.legendaryShardExpiryTimestamp > now.toTimestamp())
        {
            shopData.legendaryShardExpiryTimestamp = Math.Min(shopData.legendaryShardExpiryTimestamp, midnight);
            return;
        }
        // Lasts until the end of the method, so that the expiry, the dragon and the count are
        // changed in the same transaction.
        using var _ = saves.BeginTransaction();
        shopData.legendaryShardExpiryTimestamp = midnight;
        // Null if there is no legendary dragon to offer. No created ID equals null, so ShardItems
        // then leaves out all legendary ones.
        shopData.selectedLegendaryShardBundleId =
            DragonsOf(ObjectRarity.Legendary).RandomElement() is { } legend ? CreateItemId(ObjectRarity.Legendary, legend.id) : null;
        shopData.selectedLegendaryShardPurchaseCount = 0;
    }

    static IEnumerable<CharacterBaseData> DragonsOf(ObjectRarity rarity)
        => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(one => one is { IsDragon: true, shouldExcludeFromSummon: false } && one.Rarity == rarity);

    /// The items with dragon shards in the dragon shop: those of the legendary dragon first, the others by name.
    IEnumerable<ShopItemSingleViewModel> ShardItems()
        => ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => Economy.DragonShardCostPerRarity[rarity] > 0).SelectMany(DragonsOf)
            .Where(dragon => dragon.Rarity != ObjectRarity.Legendary || CreateItemId(dragon.Rarity, dragon.id) == Day.selectedLegendaryShardBundleId)
            .Select(dragon => (Dragon: dragon, Missing: shards.GetDragonShardsRemainingForMaxRank(dragon.id, dragon.Rarity)))
            .Where(item => item.Missing > 0)
            .OrderByDescending(item => item.Dragon.Rarity == ObjectRarity.Legendary)
            .ThenBy(item => item.Dragon.LocalizedName, StringComparer.Create(Texts.Language.GetCulture(), ignoreCase: true))
            .Select(item => ShardItem(item.Dragon, item.Missing));

    /// <summary>
    /// Creates an item for single shards of a dragon, with a configuration that is computed from
    /// the economy data, the shards missing and the state of the day.
    /// </summary>
    ShopItemSingleViewModel ShardItem(CharacterBaseData dragon, int missing)
    {
        var (shopData, id, isLegend) = (Day, CreateItemId(dragon.Rarity, dragon.id), dragon.Rarity == ObjectRarity.Legendary);
        // A batch of legendary shards is limited by both the need and the remaining stock: with a
        // stock of 5, of which 3 are bought, and 10 shards missing, it is 2. Other dragons are
        // limited only by the shards missing for the highest rank.
        var config = new ShopItemConfig
        {
            uniqueId = id,
            bundleId = id,
            currency = PurchaseCurrency.ConsumableItem,
            consumableCurrencyItemId = ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY,
            gameResourceCost = Economy.DragonShardCostPerRarity[dragon.Rarity],
            limitType = isLegend ? ShopItemLimitType.TotalPurchaseLimit : ShopItemLimitType.Unlimited,
            limitCount = isLegend ? Economy.LegendaryDragonShardsStock : 0,
            maxBatchPurchaseLimit = isLegend ? Math.Min(missing, Economy.LegendaryDragonShardsStock - shopData.selectedLegendaryShardPurchaseCount) : missing,
            rewards = [new(RewardType.Shard, 1, dragon.id) { shouldSkipEarningCoins = true }],
        };
        var data = new ShopItemInstanceData(config, clock) { getName = () => dragon.LocalizedName };
        // The instance data is new on each refresh, so the number of purchases has to be restored
        // from the save data, and written back when it grows.
        if (isLegend)
        {
            data.limitPurchaseCount = shopData.selectedLegendaryShardPurchaseCount;
            data.Purchased += count =>
            {
                // A tile can outlive its day. The comparison keeps a late purchase from reducing
                // the stock of the next legendary dragon.
                if (shopData.selectedLegendaryShardBundleId == id) shopData.selectedLegendaryShardPurchaseCount += count;
            };
        }
        var tile = new ShopItemSingleViewModel(
            broker.RegisterOrUpdateInstance(data),
            new() { displayName = dragon.LocalizedName, shouldTranslateDisplayName = false, analyticsDisplayName = id }, clock)
        {
            TimestampUntilExpiry = isLegend ? shopData.legendaryShardExpiryTimestamp : null,
        };
        // When the countdown of the legendary dragon ends, Init chooses the next one and replaces
        // all tiles, including this one.
        tile.OnExpiryTimerFinished += Init;
        return tile;
    }

    /// <summary>
    /// The instance data of these goods comes from the player, so unlike legendary shards they need
    /// no count from the shop's save data.
    /// </summary>
    ShopItemsTabViewModel.Section CategorySection(DragonShopCategoryData category) => Section(category.name,
        [.. category.items.Select(item => new ShopItemSingleViewModel(
            broker.RegisterOrUpdateInstance(players.Player.GetOrCreateShopItemInstanceData(item, clock)), item.displayData, clock))]);
}
