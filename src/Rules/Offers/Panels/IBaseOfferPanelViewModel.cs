using Game.Passes;
using Game.Rewards;

namespace Game.Offers.Panels;

/// The panel of a single or composite offer. Exists as long as the offer can be shown.
public interface IBaseOfferPanelViewModel
{
    string Id { get; }
    string AnalyticsId { get; }

    /// Determines the place of a server's offer in the shop: lower numbers come first. Of offers with the same number, the one with the latest StartTime
    /// comes first.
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

    /// True if the offer was created from a template for an occasion, such as a new hero or a missing resource.
    bool IsTemplateOffer => false;
    string? TemplateId => null;
    bool IsPremiumBattlePassOffer => false;
    bool IsExtraBuilderOffer => false;

    /// True if the offer gives rewards on several days. NextUnlock is then the time of the next reward, and IsCollectingOffer is true while the player still
    /// receives them.
    bool IsDailyOffer { get; }
    long NextUnlock { get; }
    bool IsCollectingOffer { get; }

    OfferExtraGiftData? ExtraGiftData { get; }
    bool HasActiveGift => ExtraGiftData is { didCollect: false, lastGiftTimestamp: > 0 };
    int PossibleGiftPositions => 2;

    PassType? TryGetPassType() => null;
    int? TryGetLiveEventNumericId() => null;

    /// Initializes the panel. False if the offer can't be shown.
    bool Init();

    /// What a popup with this offer does when the player clicks the price.
    OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item) => new(shouldClose: true, shouldPurchase: true, shouldOpenShop: false);
}

public interface IOfferPanelViewModel : IBaseOfferPanelViewModel
{
    Offer Offer { get; }

    /// True if the offer is paid for by watching an advertisement.
    bool IsAdGated { get; }

    /// Sets whether the offer is shown in the shop. Some offers are only shown by the feature that they belong to.
    void SetShouldShowInShop(bool shouldShow);

    /// Notifies listeners that the offer's time is over while the player is looking at it.
    void HandleOfferFinished();
}

/// A panel with several offers.
public interface ICompositeOfferViewModel : IBaseOfferPanelViewModel
{
    CompositeOfferType Type { get; }

    /// The offers of this panel that TryStartOffer has started, in order.
    IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels { get; }
    bool IsAnythingPurchasable { get; }

    /// True if the player can take one of the panel's offers for free now.
    bool IsCurrentFree { get; }

    /// Makes all offers of this panel available to the player. The function does that for one offer and returns its part of the panel, or null if the offer
    /// isn't possible now. The result is then false, and the panel must not be shown.
    bool TryStartOffer(Func<OfferData, IOfferPanelViewModel?> createOfferPanelViewModel);
}

/// A panel for a pack with selectable contents.
public interface IPackBuilderOfferPanelViewModel : IBaseOfferPanelViewModel
{
    Offer Offer { get; }
    PackBuilderData PackBuilderData { get; }
}
