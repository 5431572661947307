using Game.Completion;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Guilds.GuildShop;

public sealed partial class GuildShopManager(
    ILocalPlayerProvider players, GuildShopDataConfigProvider content, GameEconomyDataObject economy, ISaveGameService saves, ITimeProvider clock,
    NonFiatIAPBroker nonFiatBroker, IAPBroker store, PersistedPendingIAPsCollection orders,
    IOfferPanelLayoutViewModelFactory panels, ICompletionScreenPayloadCreator payloads,
    IProjectContextSignalBus signals) : SignalListenerBase, IGuildShopManager
{
    public event Action? OnDataRefreshed;
    public event Action<PlayerReward>? OnAnimateClaimCoins;

    public IReadOnlyList<ShopItemSingleViewModel> ViewModelItems { get; private set; } = [];
    public IReadOnlyList<IBaseOfferPanelViewModel> OfferPanelViewModels { get; private set; } = [];
    public ShopItemSingleViewModel? ShopItemToFocusOn { get; set; }

    /// The seconds until the guild shop has new items. 0 only if they are due now; otherwise at least 1, since a refresh would do nothing.
    public int SecondsToNextRefresh
        => Today?.cachedRefreshTimestamp.isInPast(clock) == true ? 0 : Math.Max(1, Midnight.toRoundedTimestamp().LocalSecondsUntilTimestamp(clock));

    public bool IsPayerRefreshAllowed => Today is { shopRefreshedCount: 0 };
    public bool IsOfferAllowedByLimit(string offerId) => offerId != GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID || Today is { diamondsOfferPurchasesCount: 0 };

    DateTime Midnight => clock.Today.AddDays(1);
    GuildShopDailyData? Today => players.LocalPlayer?.data.dailyData.GuildShopData;

    public override void Initialize()
    {
        listening.To<GuildShopMessagesChangedSignal>(signals, _ => Refresh());
        players.RunAfterReady(() => Refresh());
    }

    public bool TryPayedRefresh()
    {
        using var transaction = saves.BeginTransaction();
        if (!IsPayerRefreshAllowed || players.LocalPlayer?.SpendDiamonds(GuildShopDataConfig.GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST,
            "GuildShopPaidRefresh") != true) return false;
        Refresh(isPayedRefresh: true);
        return true;
    }

    /// Replaces the items that the guild shop offers. They are saved together with the payment, so that a restart can't give other items. Setting the clock
    /// back gives no new items.
    public void Refresh(bool isPayedRefresh = false, bool isAdRefresh = false)
    {
        if (players.LocalPlayer is not { } player || Today is not { } today) return;
        var midnight = Midnight.toRoundedTimestamp();
        var isNewDay = midnight > today.cachedRefreshTimestamp;
        today.cachedRefreshTimestamp = midnight;                 // also corrects a time that was saved while the system clock was ahead
        if (isNewDay || isPayedRefresh || isAdRefresh)
        {
            using var transaction = saves.BeginTransaction();
            if (isNewDay) (today.diamondsOfferPurchasesCount, today.shopRefreshedCount) = (0, 0);
            if (isPayedRefresh) today.shopRefreshedCount++;
            ForgetGoods(player, today);
            ShowGoods(player, today);
        }
        else ShowGoods(player, today);
        ShowOffers(player);
        SafeInvoker.Run(() => OnDataRefreshed?.Invoke());
    }
}
