using Game.Offers.Panels;
using Game.Passes;

namespace Game.Offers;

/// The part that creates the panels of offers.
public sealed partial class OffersManager
{
    /// The panels by offer. A panel exists as long as its offer is shown. Null if the offer can't be shown.
    Dictionary<Offer, IBaseOfferPanelViewModel?> panels = [];

    public event Action<IReadOnlyList<IBaseOfferPanelViewModel>>? OnShopOffersRefreshed;

    public IReadOnlyList<IBaseOfferPanelViewModel> AllOfferPanelViewModels { get; private set; } = [];

    IEnumerable<IOfferPanelViewModel> SinglePanels => AllOfferPanelViewModels.OfType<IOfferPanelViewModel>();

    public IReadOnlyList<IOfferPanelViewModel> GetMiniEventOffersByIds(IReadOnlyCollection<string> ids)
        => [.. SinglePanels.Where(panel => ids.Contains(panel.Id))];

    public IReadOnlyList<IOfferPanelViewModel> TryGetCurrentlyRunningRemoteMiniEventOffers()
        => [.. SinglePanels.Where(panel => panel.Offer.Data is { isBackendOffer: true, IsMiniEventOffer: true })];

    public IReadOnlyList<IOfferPanelViewModel> GetRelevantPassOffers(PassType passType) => [.. SinglePanels.Where(panel => panel.TryGetPassType() == passType)];

    public IOfferPanelViewModel? TryGetLiveEventPassOffer(int numericId, bool doublePass) =>
        SinglePanels.FirstOrDefault(panel => panel.TryGetLiveEventNumericId() == numericId && panel.Offer.IsDoubleLiveEventPassOffer == doublePass);

    public IBaseOfferPanelViewModel? TryGetExtraBuilderOfferViewModel() => AllOfferPanelViewModels.FirstOrDefault(panel => panel.IsExtraBuilderOffer);

    void ShowPanels()
    {
        panels = broker.OfferIAPs.Where(IsShown).ToDictionary(offer => offer, offer => panels.TryGetValue(offer, out var known) ? known : MakePanel(offer));
        foreach (var panel in panels.Values.OfType<IOfferPanelViewModel>()) panel.SetShouldShowInShop(ShouldShowInShop(panel));
        AllOfferPanelViewModels =
        [
            .. backendOfferService.CompositeOffers.Where(composite => composite is { IsExpired: false, IsAnythingPurchasable: true }),
            .. panels.Values.OfType<IOfferPanelViewModel>(),
            .. panels.Values.OfType<IPackBuilderOfferPanelViewModel>(),
        ];
        OnShopOffersRefreshed?.Invoke(AllOfferPanelViewModels);
    }

    IBaseOfferPanelViewModel? MakePanel(Offer offer)
    {
        IBaseOfferPanelViewModel panel = offer.Data.IsPackBuilderOffer
            ? panelFactory.CreateForPackBuilderOffer(offer, OfferDesignation.Shop)
            : panelFactory.Create(offer, OfferDesignation.Shop);
        return panel.Init() ? panel : null;
    }

    /// True if the offer now gets a panel of its own, in the shop or on the screen of an event. Parts of composite offers and offers of the guild shop are
    /// shown elsewhere.
    bool IsShown(Offer offer) =>
        offer is { IsSubOffer: false, IsGuildShopOffer: false }
        && (offer.IsAvailableForPurchase || offer.IsCollectingOffer)
        && (offer.TryGetPassType() is not { } pass || passes.GetManager(pass).ShouldPassOfferBeActive(offer.BundleId))
        && !(offer.IsExtraBuilderOffer
            && (players.LocalPlayer?.data.EmpireData.BuildersSaveData.didPurchasePermanentSecondBuilder == true || empire.Value.IsEverythingBuilt));

    /// True if the panel is shown in the shop. Offers of mini events and live events are shown on the screens of these events instead. For a pass with two
    /// paid tracks, a separate panel shows both.
    bool ShouldShowInShop(IOfferPanelViewModel panel) =>
        !panel.Offer.Data.IsMiniEventOffer
        && panel.TryGetLiveEventNumericId() is not > 0
        && !(panel.TryGetPassType() is { } pass && passes.GetManager(pass) is { SupportsEliteTier: true, SubscriptionState: PassSubscriptionState.Free });
}
