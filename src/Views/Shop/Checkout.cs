using Game.Ads;
using Game.Analytics;
using Game.GetMore;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Shop;

/// Handles purchases for all shops and dialogs: asks for confirmation, buys the item, and offers more of a missing currency.
public sealed class Checkout(
    PurchaseService purchases, IAdsManager ads, IAnalyticsManager analytics,
    MapScreensManager router, IUIController<ShopPurchaseConfirmationDialogViewModel> confirmation)
{
    bool isWatching;

    /// Called when a product in the shop is clicked. Free ones are given immediately, some require watching an advertisement, and all others a confirmation.
    public void Choose(ShopItemSingleViewModel tile)
    {
        var item = tile.Purchasable;
        if (tile.IsFree) TryPurchase(item);
        else if (tile.IsAdGated) WatchFor(item, item.RewardedAdPlacement);
        else
        {
            confirmation.Show(new(item, tile.TitleText, tile.DisplayData.Description)).Forget();
            analytics.ReportShopItemClicked(item, tile.DisplayData.analyticsDisplayName is "" ? item.UniqueId : tile.DisplayData.analyticsDisplayName);
        }
    }

    /// Buys an offer. Only purchases with real money need a confirmation, since the offer's panel already shows everything else.
    public void PurchaseIAP(IAPBase item)
    {
        if (item.currency == PurchaseCurrency.RewardedAd) WatchFor(item, AdPlacements.PLACEMENT_REWARDED_OFFER);
        else if (item.currency == PurchaseCurrency.Fiat && PurchaseService.GetPrice(item) > 0)
            confirmation.Show(new(item, item.DisplayName, item.DeliveryText)).Forget();
        else TryPurchase(item);
    }

    public bool TryPurchase(IAPBase item, int quantity = 1, bool wasWatched = false)
    {
        switch (purchases.TryPurchase(item, quantity, wasWatched))
        {
            case null: return true;
            case PurchaseFailureReason.PaymentDeclined: OfferMore(item, quantity); break;
            case { } reason: CharacterAlertDialog.LoadErrorDialog(GameConsts.Shop.PURCHASE_FAILED_MESSAGE(reason)!); break;
        }
        return false;
    }

    /// Shows an advertisement, then buys the item. Further clicks are ignored meanwhile.
    void WatchFor(IAPBase item, string placement)
    {
        if (isWatching || !item.IsOnSale(quantity: 1) || !ads.IsAdReady(placement)) return;
        isWatching = true;
        ads.ShowRewardedVideo(placement, end =>
        {
            isWatching = false;
            if (end.result != AdsResult.RewardPlayer) return;
            ads.NotifyRewardAccepted(end);
            TryPurchase(item, wasWatched: true);
        }, promisedRewards: item.Rewards);
    }

    void OfferMore(IAPBase item, int quantity)
    {
        if (item.currency is PurchaseCurrency.Diamonds or PurchaseCurrency.Fiat)
        {
            CharacterAlertDialog.LoadDiamondsNeededDialog((int)Math.Min(int.MaxValue, PurchaseService.GetPrice(item, quantity)));
            return;
        }
        GetMoreType? wanted = (item.currency, item.ConsumableItemId) switch
        {
            (PurchaseCurrency.Gold, _) => GetMoreType.Gold,
            (_, ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY) => GetMoreType.DragonCoins,
            (_, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY) => GetMoreType.GuildCurrency,
            _ => null,
        };
        if (wanted is { } kind) router.Open(new GenericGetMoreRequestedSignal(kind, isInsufficientFunds: true));
        else VududuzLogger.LogReportedErrorOnce($"ConsumableItemId {item.ConsumableItemId} is not supported for purchase.",
            $"{nameof(Checkout)}.{item.ConsumableItemId}");
    }
}
