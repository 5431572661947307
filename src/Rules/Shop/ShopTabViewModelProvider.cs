using Game.Campaign;
using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using TabType = Game.Shop.ShopLayoutData.TabData.Type;

namespace Game.Shop;

/// The tabs that this player sees. Those of offers come with the offers, the online world's from a level on.
public sealed class ShopTabViewModelProvider(
    ShopLayoutData layout, OfferConfiguration configuration, ILocalPlayerProvider players,
    NonFiatIAPBroker items, IAPBroker store, IUnlockConditionsManager unlocks,
    ITimeProvider clock, IProjectContextSignalBus signals, IOffersManager offers) : IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();

    public IReadOnlyList<IShopTabViewModel> ViewModels { get => field ??= Make(); private set; }

    int Level => configuration.playerLevelToUnlockServerOffers;

    public void Initialize()
    {
        subscriptionSet.To<LocalPlayerLeveledUpSignal>(signals, AddOnlineOffers);
        subscriptionSet.To<ShopClosedSignal>(signals, _ => Forget());
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        Dispose(ViewModels);
    }

    static void Dispose(IEnumerable<IShopTabViewModel> tabs)
    {
        foreach (var tab in tabs.OfType<IDisposable>()) tab.Dispose();
    }

    void AddOnlineOffers(LocalPlayerLeveledUpSignal levels)
    {
        if (levels.StartLevel >= Level || levels.EndLevel < Level) return;
        Dispose(ViewModels);
        ViewModels = Make();
        signals.TryFire(new ShopTabsCountChangedSignal());
    }

    /// Whoever comes again isn't led to an offer of last time, and finds the packs that he may put together empty.
    void Forget()
    {
        foreach (var tab in ViewModels.OfType<ShopOfferTabViewModel>())
        {
            tab.OfferToFocusOn = null;
            foreach (var pack in tab.OfferPanels.OfType<PackBuilderOfferPanelViewModel>()) pack.ResetPackSelection();
        }
    }

    IReadOnlyList<IShopTabViewModel> Make() => [.. layout.tabs.Select(Tab).OfType<IShopTabViewModel>()];

    IShopTabViewModel? Tab(ShopLayoutData.TabData tab) => tab.type switch
    {
        TabType.Items => new ShopItemsTabViewModel(tab, items, store, unlocks, clock),
        TabType.RemoteOffers when (players.LocalPlayer?.data.level ?? 0) < Level => null,
        _ => new ShopOfferTabViewModel(tab, offers, signals),
    };
}
