using Game.Ads;
using Game.Analytics;
using Game.Completion;
using Game.LiveEvents.DeckOfFate;
using Game.Offers;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Shop;

/// Sells everything that can be purchased. All shops and dialogs use it.
public sealed class PurchaseService(
    ILocalPlayerProvider players, ISaveGameService saves, DiamondPaymentProcessor paymentProcessor,
    IRewardsMutator mutator, IRewardTypeToDiamondsConverter diamondsConverter, IAdsManager ads,
    IAnalyticsManager analytics, ICompletionScreenPayloadCreator payloads, IDeckLiveEventProvider decks, IProjectContextSignalBus signals)
{
    /// Checks the conditions, takes the price, gives the rewards, saves, and shows them. Returns null if the purchase was successful; otherwise nothing has
    /// changed. After an advertisement was watched, the item is given even if its offer has ended meanwhile.
    public PurchaseFailureReason? TryPurchase(IAPBase item, int quantity = 1, bool wasWatched = false)
    {
        if (players.LocalPlayer is not { } player) return PurchaseFailureReason.PurchasingUnavailable;
        if (quantity < 1 || !wasWatched && !item.IsOnSale(quantity) || !CanReceive(item, quantity)) return PurchaseFailureReason.ProductUnavailable;
        if (item.currency == PurchaseCurrency.Fiat && !IsFree(item)) return paymentProcessor.TryOrder(item, player);
        if (!CanPay(item, quantity)) return PurchaseFailureReason.PaymentDeclined;

        var (source, details) = SourceOf(item);
        bool isDoubled;
        List<PlayerReward> goods;
        using (saves.BeginTransaction())
        {
            // Can throw, so it comes first, before anything is paid or counted.
            goods = mutator.MutateRewards(Multiply(item.Rewards, quantity), allowArtifactsToExceedLimit: true);

            if (item.inappCurrencyPrice > 0)
                player.SpendCurrency(item.currency, item.inappCurrencyPrice * quantity, item.AnalyticsIdWithFallback, item.ConsumableItemId);
            player.data.purchasesCounter.Increment(item.inappCurrencyPrice == 0 ? null : item.currency);
            SafeInvoker.Run(() => item.ActivateIAP(player, quantity));                     // an exception in a listener must not stop the purchase
            player.CollectRewards(goods, new(source), details);
            isDoubled = DoubleRewardPlacement(item).GetAdPlacementName() is { } placement && ads.TrySkipRewardedAd(placement);
            if (isDoubled) player.CollectRewards([.. goods.Select(reward => reward.CopyWithNewArtifact())], new(source), details);
        }
        analytics.ReportPurchasedCharacters(item.Rewards);
        Show(item, goods, isDoubled);
        signals.TryFire(new ShopPurchasedSuccessfullySignal(item, quantity));
        return null;
    }

    /// True if the item could be bought now, regardless of the player's balance.
    public bool IsAvailable(IAPBase item) => item.IsOnSale(quantity: 1) && CanReceive(item, quantity: 1);

    public bool CanPay(IAPBase item, int quantity = 1)
        => GetPrice(item, quantity) is var price && (price == 0 || price <= Math.Min(BalanceFor(item), int.MaxValue));

    /// The price in the item's currency. Items whose currency is Fiat, real money, are paid in diamonds instead; their price is the same for any quantity.
    public static long GetPrice(IAPBase item, int quantity = 1) =>
        item.currency == PurchaseCurrency.Fiat ? item.Product?.LocalizedPrice ?? 0 : (long)item.inappCurrencyPrice * quantity;

    /// The combined rewards for buying an item several times.
    public static List<PlayerReward> Multiply(IEnumerable<PlayerReward> rewards, int quantity)
    {
        List<PlayerReward> product = [];
        foreach (var reward in rewards) product.AddMultipliedReward(reward, quantity);
        return product;
    }

    /// The maximum quantity of this item that the player can buy and afford in one purchase. Always 1 for items that may only be bought a limited number of
    /// times, unless they have a MaxBatchPurchaseLimit.
    public int GetMostAtOnce(IAPBase item) => item switch
    {
        ShopItemInstance { MaxBatchPurchaseLimit: > 0 and var limit } => Math.Min(limit, GetAffordableBatch(item)),
        ShopItemInstance { currency: PurchaseCurrency.Diamonds, PurchaseLimitType: ShopItemLimitType.Unlimited, IsFree: false }
            or ShopItemInstance { ShopType: ShopItemInstance.ShopTypes.DragonsShop, PurchaseLimitType: ShopItemLimitType.Unlimited, IsFree: false } =>
            GetAffordableBatch(item),
        _ => 1,
    };

    /// The quantity that the player can afford, but at least 1.
    public int AffordableBatchAmount(IAPBase item)
        => item.inappCurrencyPrice < 1 ? 1 : (int)Math.Clamp(BalanceFor(item) / item.inappCurrencyPrice, 1, int.MaxValue);

    /// The highest quantity of a product that can be bought at once without exceeding the maximum amount of any of its rewards.
    public int CalcMaxBatchFromRewardCaps(IReadOnlyList<PlayerReward> rewards) => rewards.Select(MaxBatch).Append(int.MaxValue).Min();

    int GetAffordableBatch(IAPBase item) => Math.Min(AffordableBatchAmount(item), CalcMaxBatchFromRewardCaps(item.Rewards));
    int MaxBatch(PlayerReward reward)
        => reward.amount > 0 && diamondsConverter.GetMaxAmountToRewardForReward(reward) is > 0 and var most ? most / reward.amount : int.MaxValue;

    long BalanceFor(IAPBase item) =>
        players.LocalPlayer?.GetBalance(item.currency == PurchaseCurrency.Fiat ? PurchaseCurrency.Diamonds : item.currency, item.ConsumableItemId) ?? 0;

    /// Shows the purchased rewards. If they weren't doubled, the screen can offer that for an advertisement.
    void Show(IAPBase item, IReadOnlyList<PlayerReward> goods, bool isDoubled)
    {
        var title = item switch
        {
            _ when item.inappCurrencyPrice == 0 => GameConsts.Shop.FreePack,
            ShopItemInstance { ShopType: ShopItemInstance.ShopTypes.DragonsShop } => "",
            _ => GameConsts.Shop.ThankYou,
        };
        signals.TryFire(new ShowCompletionScreenSignal(
            payloads.CreatePayloadForRewards(goods, title, doubleRewardAdPlacement: DoubleRewardPlacement(item), isDoubled: isDoubled)));
    }

    /// True if the player can use this quantity. False if it exceeds a reward's maximum amount, and for coins of the event Deck of Fate if there are no cards
    /// left to turn.
    bool CanReceive(IAPBase item, int quantity) => quantity <= CalcMaxBatchFromRewardCaps(item.Rewards)
        && (!item.Rewards.Any(reward => reward.IsItem && reward.itemType == PurchaseableItemTypes.DeckCurrency) || decks.GetLatestDeckEvent() is { } deck
            && !(players.LocalPlayer?.data.DeckSaveDataPerEventId.GetValueOrDefault(deck.Id)?.cardsCollected >= deck.PersonalTiers.Count));

    static bool IsFree(IAPBase item) => item is Offer { Data.IsFree: true };

    static DoubleRewardAdPlacement DoubleRewardPlacement(IAPBase item) => item switch
    {
        { inappCurrencyPrice: not 0 } => DoubleRewardAdPlacement.None,
        Offer { currency: not PurchaseCurrency.RewardedAd, BundleId: GameConsts.Shop.Offers.FREE_SERVER_BUNDLE_ID, Data.IsMiniEventOffer: false } =>
            DoubleRewardAdPlacement.FreePack,
        ShopItemInstance shopItem => shopItem.DoubleRewardAdPlacement,
        _ => DoubleRewardAdPlacement.None,
    };

    static (string source, string? details) SourceOf(IAPBase item)
    {
        var isDragonsShop = item is ShopItemInstance { ShopType: ShopItemInstance.ShopTypes.DragonsShop };
        var source = item.currency == PurchaseCurrency.RewardedAd ? GameConsts.RewardedAd.AD_REWARD : isDragonsShop
            ? "DragonShop" : item.inappCurrencyPrice != 0 ? "ShopPack" : "FreePack";
        var section = item.ConsumableItemId == ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY ? "GuildShop" : isDragonsShop ? "DragonsShop" : "Shop";
        return (source, item is ShopItemInstance
            ? $"{source}|Section={section}|ShopItem={item.UniqueIdWithFallback}|CostCurrency={item.currency}|CostCurrencyItemId={item.ConsumableItemId}"
            : null);
    }
}
