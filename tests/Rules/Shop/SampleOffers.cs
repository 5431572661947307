/*
 * Gives tests an offers manager and offer view models whose state they set themselves.
 * SampleOffers hands out the panels it was built with and announces them on Refresh; SampleOffer
 * holds plain values with defaults for an offer that can be bought and shown, and the two records
 * derived from it add what composite and pack builder offers need.
 */
using Game.Offers;
using Game.Offers.Panels;
using Game.Passes;
using Game.Rewards;

namespace Tests.Shop;

/// The offers that a test defines.
sealed class SampleOffers(params IBaseOfferPanelViewModel[] panels) : IOffersManager
{
    public event Action<IReadOnlyList<IBaseOfferPanelViewModel>>? OnShopOffersRefreshed;

    public int Refreshes { get; private set; }
    /// <summary>
    /// Can be exchanged during a test, but listeners hear of the new list only with the next
    /// Refresh.
    /// </summary>
    public IReadOnlyList<IBaseOfferPanelViewModel> AllOfferPanelViewModels { get; set; } = panels;

    /// <summary>
    /// Ignores both arguments and finishes at once: the listeners have run when it returns, so a
    /// test needs no waiting.
    /// </summary>
    public Task Refresh(IShopRefreshContext? refreshContext, BackendOffersRefreshType backendRefreshType)
    {
        Refreshes++;
        OnShopOffersRefreshed?.Invoke(AllOfferPanelViewModels);
        return Task.CompletedTask;
    }

    /// <summary>
    /// The special lookups find nothing, whatever panels were given. Only AllOfferPanelViewModels
    /// shows those.
    /// </summary>
    public IReadOnlyList<IOfferPanelViewModel> GetMiniEventOffersByIds(IReadOnlyCollection<string> ids) => [];
    public IReadOnlyList<IOfferPanelViewModel> TryGetCurrentlyRunningRemoteMiniEventOffers() => [];
    public IReadOnlyList<IOfferPanelViewModel> GetRelevantPassOffers(PassType passType) => [];
    public IOfferPanelViewModel? TryGetLiveEventPassOffer(int numericId, bool doublePass) => null;
    public IBaseOfferPanelViewModel? TryGetExtraBuilderOfferViewModel() => null;
}

record SampleOffer(string Id) : IBaseOfferPanelViewModel
{
    public string AnalyticsId => Id;
    public int Sort { get; init; }
    public long StartTime { get; init; }
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];
    public float Height => 430;
    public string? LayoutType => null;
    public string? Background => null;
    public string? FeaturedOfferBadge => null;
    public OfferBubbleIconType BubbleIconType => OfferBubbleIconType.Default;
    public long EndTime { get; init; }
    /// <summary>
    /// An offer without an EndTime is therefore indefinite. IsExpired does not follow from EndTime
    /// and has to be set separately.
    /// </summary>
    public bool IsIndefinite => EndTime == 0;
    public bool IsExpired { get; init; }
    public bool AllowedToPopup { get; init; } = true;
    public long LastPopupTimestamp { get; set; }
    public bool IsFree { get; init; }
    public bool IsPromoted { get; init; }
    public bool IsPurchasable { get; init; } = true;
    public bool DidPurchase { get; init; }
    public bool IsBackendOffer { get; init; }
    public bool ShouldShowInShop { get; init; } = true;
    /// <summary>
    /// Follows DidPurchase, as IsCollectingOffer does, so setting that one value turns on all
    /// three.
    /// </summary>
    public bool IsDailyOffer => DidPurchase;
    public long NextUnlock { get; init; }
    public bool IsCollectingOffer => DidPurchase;
    /// <summary>
    /// A value set by the test wins. Otherwise the gift is looked up in Gifts by Id at each read,
    /// so later changes there are seen; without Gifts or an entry the result is null.
    /// </summary>
    public OfferExtraGiftData? ExtraGiftData { get => field ?? Gifts?.perOfferGiftData.GetValueOrDefault(Id); init; }
    public OfferGiftsPlayerData? Gifts { get; init; }
    public bool Init() => true;
}

sealed record SampleComposite(string Id) : SampleOffer(Id), ICompositeOfferViewModel
{
    public CompositeOfferType Type { get; init; } = CompositeOfferType.StackedUnlimited;
    public IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels => [];
    /// <summary>
    /// There are no inner panels to ask, so the offer's own flag decides.
    /// </summary>
    public bool IsAnythingPurchasable => IsPurchasable;
    public bool TryStartOffer(Func<OfferData, IOfferPanelViewModel?> createOfferPanelViewModel) => true;
    public bool IsCurrentFree { get; init; }
}

sealed record SamplePackBuilder(string Id) : SampleOffer(Id), IPackBuilderOfferPanelViewModel
{
    /// <summary>
    /// Null unless the test sets it, despite the type. Code that reads the offer needs it set.
    /// </summary>
    public Offer Offer { get; init; } = null!;
    public PackBuilderData PackBuilderData { get; init; } = new();
}
