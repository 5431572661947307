using Game.Passes;
using Game.Rewards;

namespace Game.Offers.Panels;

/// What a player sees as one offer, single or put together. It is made once and lives as long as its offer can be shown.
public interface IBaseOfferPanelViewModel
{
    string Id { get; }
    string AnalyticsId { get; }

    /// By these two a list of the online world's offers is ordered; the times are timestamps.
    int Sort { get; }
    long StartTime { get; }

    IReadOnlyList<PlayerReward> Rewards { get; }
    PlayerReward? RewardPack => null;

    float Height { get; }
    string? LayoutType { get; }
    string? Background { get; }
    string? FeaturedOfferBadge { get; }
    OfferBubbleIconType BubbleIconType { get; }

    long EndTime { get; }
    bool IsIndefinite { get; }
    bool IsExpired { get; }

    bool IsFree { get; }
    bool IsPromoted { get; }
    bool IsPurchasable { get; }
    bool DidPurchase { get; }
    bool IsBackendOffer { get; }
    bool IsLocalOffer => !IsBackendOffer;
    bool ShouldShowInShop { get; }
    bool ShouldShowInSpecialTab => IsBackendOffer;

    bool AllowedToPopup { get; }
    long LastPopupTimestamp { get; set; }

    /// Made for an occasion, and from what.
    bool IsTemplateOffer => false;
    string? TemplateId => null;
    bool IsPremiumBattlePassOffer => false;
    bool IsExtraBuilderOffer => false;

    /// A pack of several days, when its next one comes, and whether the player is collecting it.
    bool IsDailyOffer { get; }
    long NextUnlock { get; }
    bool IsCollectingOffer { get; }

    OfferExtraGiftData? ExtraGiftData { get; }
    bool HasActiveGift => ExtraGiftData is { didCollect: false, lastGiftTimestamp: > 0 };
    int PossibleGiftPositions => 2;

    PassType? TryGetPassType() => null;
    int? TryGetLiveEventNumericId() => null;

    /// False for one that can't be shown. Whoever shows it listens: it tells what is true now.
    bool Init();

    /// What a popup does when the player taps the price in it.
    OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item) => new(shouldClose: true, shouldPurchase: true, shouldOpenShop: false);
}

public interface IOfferPanelViewModel : IBaseOfferPanelViewModel
{
    Offer Offer { get; }

    /// Paid by watching an advertisement.
    bool IsAdGated { get; }

    /// Some are shown by their own feature only.
    void SetShouldShowInShop(bool shouldShow);

    /// Its time is over while the player looks at it.
    void HandleOfferFinished();
}

/// Several offers in one panel.
public interface ICompositeOfferViewModel : IBaseOfferPanelViewModel
{
    CompositeOfferType Type { get; }

    /// The parts that have begun, in their order.
    IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels { get; }
    bool IsAnythingPurchasable { get; }

    /// The part whose turn it is costs nothing.
    bool IsCurrentFree { get; }

    /// Asks for a panel of each part's offer, and ends with false where one can't begin.
    bool TryStartOffer(Func<OfferData, IOfferPanelViewModel?> createOfferPanelViewModel);
}

/// The player puts the pack together.
public interface IPackBuilderOfferPanelViewModel : IBaseOfferPanelViewModel
{
    Offer Offer { get; }
    PackBuilderData PackBuilderData { get; }
}
