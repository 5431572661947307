using Game.Ads;
using Game.Offers;
using Game.Offers.Panels;
using Infrastructure.Chance;
using Infrastructure.Signals;

namespace Game.Shop;

public sealed class ShopOfferTabViewModel(ShopLayoutData.TabData tabData, IOffersManager offers, IProjectContextSignalBus signals)
    : IShopTabViewModel, IDisposable
{
    readonly Dictionary<string, int> freeOfferPositions = [];
    readonly SubscriptionSet subscriptionSet = new();
    List<IBaseOfferPanelViewModel> panels = [];

    public event Action? OnRefreshNeeded;

    public ShopLayoutData.TabData TabData => tabData;
    public IReadOnlyList<IBaseOfferPanelViewModel> OfferPanels => panels;

    /// The offer for which the shop was opened. It is scrolled into view and highlighted once.
    public IBaseOfferPanelViewModel? OfferToFocusOn { get; set; }

    public bool ShouldContainOffer(IBaseOfferPanelViewModel offer) =>
        offer.ShouldShowInShop && offer.ShouldShowInSpecialTab == (tabData.type == ShopLayoutData.TabData.Type.RemoteOffers);

    /// Shows the offers of the shop tab, and updates them from now on.
    public Task Init()
    {
        Dispose();
        subscriptionSet.To(() => offers.OnShopOffersRefreshed += Show, () => offers.OnShopOffersRefreshed -= Show);
        subscriptionSet.To<AdReadyChangedSignal>(signals, ad =>
        {
            if (ad.Placement == AdPlacements.PLACEMENT_REWARDED_OFFER && offers.AllOfferPanelViewModels.Any(IsNew)) Show(offers.AllOfferPanelViewModels);
        });
        Show(offers.AllOfferPanelViewModels);
        return offers.AllOfferPanelViewModels.Count == 0 ? offers.Refresh() : Task.CompletedTask;
    }

    public void Dispose() => subscriptionSet.Dispose();

    /// True for offers that must be added to the shop tab now. Used when an advertisement becomes available. Offers that are already shown stay there while
    /// the next advertisement is loaded.
    bool IsNew(IBaseOfferPanelViewModel offer) => !panels.Contains(offer) && ShouldContainOffer(offer);

    void Show(IReadOnlyList<IBaseOfferPanelViewModel> all)
    {
        var own = all.Where(ShouldContainOffer).ToList();
        panels = own.Exists(panel => panel.IsBackendOffer)
            ? [.. own.OrderBy(panel => panel.Sort).ThenByDescending(panel => panel.StartTime)]
            : [.. own.OrderBy(Place).ThenBy(panel => IsWaiting(panel) ? panel.NextUnlock : 0)];
        if (OfferToFocusOn is { IsPurchasable: false }) OfferToFocusOn = null;
        PlaceFreeOffersAtRememberedPositions();
        OnRefreshNeeded?.Invoke();
    }

    static int Place(IBaseOfferPanelViewModel panel) => panel switch
    {
        { IsPromoted: true } => panel is IPackBuilderOfferPanelViewModel ? 0 : panel is ICompositeOfferViewModel ? 1 : 2,
        _ => IsWaiting(panel) ? 4 : 3,
    };

    /// True if the panel is for a pack that gives rewards every day and that the player has already bought.
    static bool IsWaiting(IBaseOfferPanelViewModel panel) => panel is { IsDailyOffer: true, DidPurchase: true };

    /// Places free offers at random positions in the shop tab, but never at the first one. They keep their positions afterwards.
    void PlaceFreeOffersAtRememberedPositions()
    {
        var free = panels.Where(panel => panel.IsFree).ToList();
        foreach (var gift in panels.Count < 2 ? [] : free)
        {
            panels.Remove(gift);
            if (!freeOfferPositions.TryGetValue(Key(gift), out var position))
                freeOfferPositions[Key(gift)] = position = GameRandom.NextIntInRange(1, panels.Count);
            panels.Insert(Math.Clamp(position, 1, panels.Count), gift);
        }
        foreach (var gone in freeOfferPositions.Keys.Except(free.Select(Key)).ToList()) freeOfferPositions.Remove(gone);
    }

    static string Key(IBaseOfferPanelViewModel panel) => panel.Id == "" ? panel.AnalyticsId : panel.Id;
}
