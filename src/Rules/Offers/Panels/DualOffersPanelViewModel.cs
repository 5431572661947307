/*
 * Joins two offers into one panel. The two parts supply the rewards, texts and icons, while
 * sorting, times and purchase state are read from representingOffer on each access, so nothing is
 * cached here. Without a representingOffer the panel counts as expired and can't be purchased.
 */
using Game.Rewards;
using Infrastructure.Clocks;

namespace Game.Offers.Panels;

/// Shows two offers side by side, the second of which contains the first. Exists as long as the panel of representingOffer.
public sealed class DualOffersPanelViewModel(
    string id, string title, IOfferPanelViewModel? representingOffer,
    DualOfferPartViewModel baseOffer, DualOfferPartViewModel desiredOffer, string layoutTypeName,
    string background, ITimeProvider timeProvider) : IBaseOfferPanelViewModel
{
    public DualOfferPartViewModel BaseOfferPartViewModel => baseOffer;
    public DualOfferPartViewModel DesiredOfferPartViewModel => desiredOffer;

    /// <summary>
    /// The panel's own id, also used for analytics; it isn't taken from representingOffer.
    /// </summary>
    public string Id => id;
    public string AnalyticsId => id;
    public string Title => title;
    public string LayoutType => layoutTypeName;
    public string Background => background;
    public float Height => 868;
    public int Sort => representingOffer?.Sort ?? 0;
    public long StartTime => representingOffer?.StartTime ?? 0;
    public long EndTime => representingOffer?.EndTime ?? 0;
    /// <summary>
    /// Stays at 1 or more until IsExpired turns true, even if the seconds left come out as 0, so 0
    /// always means expired.
    /// </summary>
    public long GetRemainingSeconds => IsExpired ? 0 : Math.Max(1, EndTime.LocalSecondsUntilTimestamp(timeProvider));

    public IReadOnlyList<PlayerReward> Rewards => GoldSystem.GetMergedRewards([.. baseOffer.Rewards, .. desiredOffer.Rewards]);

    public string? FeaturedOfferBadge => null;
    public OfferBubbleIconType BubbleIconType => representingOffer?.BubbleIconType ?? default;
    public bool IsIndefinite => representingOffer?.IsIndefinite == true;
    /// <summary>
    /// Comparing with `!= false` turns a missing offer into true, whereas `== true` in the
    /// neighbouring properties turns it into false.
    /// </summary>
    public bool IsExpired => representingOffer?.IsExpired != false;
    public bool IsPromoted => representingOffer?.IsPromoted == true;
    public bool IsPurchasable => representingOffer?.IsPurchasable == true;
    public bool DidPurchase => representingOffer?.DidPurchase == true;
    public bool IsBackendOffer => representingOffer?.IsBackendOffer == true;
    public bool IsDailyOffer => representingOffer?.IsDailyOffer == true;
    public bool IsFree => false;
    public bool IsCollectingOffer => false;
    public long NextUnlock => 0;
    /// <summary>
    /// OfferGiftsManager only places gifts on panels that return true here, so this one is passed
    /// over.
    /// </summary>
    public bool ShouldShowInShop => false;
    public bool AllowedToPopup => false;
    /// <summary>
    /// Stored in representingOffer. Without one, a new value is dropped and reading gives 0.
    /// </summary>
    public long LastPopupTimestamp
    {
        get => representingOffer?.LastPopupTimestamp ?? 0;
        set
        {
            if (representingOffer is not null) representingOffer.LastPopupTimestamp = value;
        }
    }

    /// Always null, since gifts are only attached to offers in the shop.
    public OfferExtraGiftData? ExtraGiftData => null;

    public bool Init() => true;
    /// <summary>
    /// Only forwards the call, so the two parts aren't notified from here.
    /// </summary>
    public void HandleOfferFinished() => representingOffer?.HandleOfferFinished();
}

/// One of two offers that are shown side by side. Texts that aren't given are taken from the offer.
public sealed class DualOfferPartViewModel(string topIcon, string buttonTopText,
    Offer offer, string? title = null, string? description = null, string? badgeText = null)
{
    public Offer Product => offer;
    public string TopIcon => topIcon;
    /// <summary>
    /// Only null falls back to the offer's name; an empty title is kept and shown as empty.
    /// </summary>
    public string LocalizedTitle => title ?? offer.DisplayName;
    public string LocalizedDescription => description ?? offer.Data.description ?? "";
    public string LocalizedButtonTopText => buttonTopText;
    /// <summary>
    /// Tries the given text, then the offer's badge, then "", so callers never get null.
    /// </summary>
    public string LocalizedBadgeText => badgeText ?? offer.Data.featuredOfferBadge ?? "";
    public IReadOnlyList<PlayerReward> Rewards => offer.Rewards;
}
