using Game.Analytics;
using Game.Cloud;
using Game.Offers.Panels;
using Game.Players;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Mapping;

namespace Game.Offers;

/// Loads offers from the server and starts them. Each response contains only new ones.
public sealed class BackendOfferService(
    IBackendServices backend, IModelMapper mapper, IOfferPanelLayoutViewModelFactory panels,
    OfferConditionEvaluator conditions, OffersUnlockConditions unlocks, PurchasedLocalOffers purchased,
    IAPBroker broker, ILocalPlayerProvider players, OfferConfiguration configuration, ITimeProvider clock, IAnalyticsManager analytics)
{
    const int REFRESH_BACKEND_DELAY_MINUTES = 1;

    /// The ids of all offers and composite offers that the server has already sent. If it sends them again, they are ignored.
    readonly HashSet<string> ids = [];
    readonly List<ICompositeOfferViewModel> composites = [];
    DateTime lastRefresh;
    bool isRefreshing;
    int cacheVersion;

    public IReadOnlyList<ICompositeOfferViewModel> CompositeOffers => composites;
    public bool HasAny => ids.Count > 0;

    /// Ensures that the next refresh of the offers calls the server, even if the last one was recent.
    public void Invalidate() => lastRefresh = default;

    /// Loads new offers from the server. Without `force`, the server is called at most once a minute, unless an offer has ended. False if it wasn't called or
    /// hasn't responded.
    public async Task<bool> Refresh(bool force)
    {
        var isEarly = lastRefresh <= clock.Now && clock.Now < lastRefresh.AddMinutes(REFRESH_BACKEND_DELAY_MINUTES) && !Registered.Any(HasEnded);
        if (isRefreshing || players.LocalPlayer is not { } player || player.Level < configuration.playerLevelToUnlockServerOffers || isEarly && !force)
            return false;
        var requestedVersion = cacheVersion;
        isRefreshing = true;
        try
        {
            if (await backend.ExecuteRemoteFunctionWithData<AllBackendOffersDto>("offers-offerInstance-get",
                backend.Parameters()) is not { IsOk: true, Value: var answer }) return false;
            if (requestedVersion == cacheVersion)
            {
                lastRefresh = clock.Now;
                ApplyOffers(answer, player);
                return true;
            }
        }
        finally
        {
            isRefreshing = false;
        }
        return await Refresh(force: true);                        // the language was changed while waiting for the server
    }

    public void Forget()
    {
        cacheVersion++;
        foreach (var offer in Registered) broker.UnregisterOfferIAP(offer.Data);
        composites.Clear();
        ids.Clear();
    }

    IReadOnlyList<Offer> Registered => [.. broker.OfferIAPs.Where(offer => offer.Data.isBackendOffer)];

    void ApplyOffers(AllBackendOffersDto answer, IPlayer player)
    {
        if (answer.userCoreSegment is { Length: > 0 } segment)
        {
            analytics.UpdateUserCoreSegment(segment);
            player.CoreSegment = segment;
        }
        RemoveEnded();
        foreach (var offer in answer.offers ?? []) ApplyOffers(offer, player);
        foreach (var composite in answer.offers == null ? [] : answer.compositeOffers ?? []) ApplyOffers(composite, player);
    }

    void ApplyOffers(BackendOfferDTO dto, IPlayer player)
    {
        if (!ids.Add(dto.id)) return;
        var data = OfferData.CreateFromBackendOffer(dto, unlocks.BackendOffersStageId, mapper);
        if (!data.IsInStock(data.GetPurchasedAmount(purchased))) return;
        analytics.ReportOfferReceived(player, dto);
        TryBegin(data);
    }

    /// Adds a composite offer, which shows several offers on one panel. If not all of them can be started now, it isn't added, but a later response of the
    /// server can add it.
    void ApplyOffers(CompositeOfferDto dto, IPlayer player)
    {
        if (!ids.Add(dto.id) || panels.CreateComposite(dto, unlocks.BackendOffersStageId, isBackendOffer: true) is not { } composite) return;
        analytics.ReportCompositeOfferReceived(player, dto.analyticsId, dto.layout?.background);
        foreach (var part in dto.offers) analytics.ReportOfferReceived(player, part);
        if (composite.TryStartOffer(Part)) composites.Add(composite);
        else ids.Remove(dto.id);
    }

    IOfferPanelViewModel? Part(OfferData data)
    {
        if (TryBegin(data) is not { } offer) return null;
        var panel = panels.Create(offer, OfferDesignation.Popup);
        return panel.Init() ? panel : null;
    }

    Offer? TryBegin(OfferData data) => broker.RegisterOfferIAP(data) is var offer && conditions.StartOfferIfAllowed(offer, context: null) ? offer : null;

    /// True if the offer has ended. The server may then have new ones.
    bool HasEnded(Offer offer) => offer.Data.offeringEndTime is > 0 and var end && end.isInPast(clock);

    /// Removes offers that have ended, and those that were received while the system clock was ahead.
    void RemoveEnded()
    {
        composites.RemoveAll(composite => (composite.IsExpired || composite.StartTime.isInFuture(clock)) && ids.Remove(composite.Id));
        foreach (var offer in Registered.Where(offer => offer.IsExpired || offer.Data.offeringStartTime.isInFuture(clock)))
        {
            broker.UnregisterOfferIAP(offer.Data);
            ids.Remove(offer.Id);
        }
    }
}
