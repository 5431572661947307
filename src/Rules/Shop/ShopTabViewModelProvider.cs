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

/// Provides the shop tabs that are visible to the player. Tabs with offers only appear if there are any, those from the server only from a certain player
/// level on.
public sealed class ShopTabViewModelProvider(
    ShopLayoutData layout, OfferConfiguration configuration, ILocalPlayerProvider players,
    NonFiatIAPBroker nonFiatBroker, IAPBroker store, IUnlockConditionsManager unlocks,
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

    /// Resets the tabs when the shop is closed: the highlighted offer, and the selections in packs that the player can assemble.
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
        TabType.Items => new ShopItemsTabViewModel(tab, nonFiatBroker, store, unlocks, clock),
        TabType.RemoteOffers when (players.LocalPlayer?.data.level ?? 0) < Level => null,
        _ => new ShopOfferTabViewModel(tab, offers, signals),
    };
}
