/*
 * Presents one offer to the shop's views by reading through to the Offer and its data on each
 * access, so changes there show without copying. Subclasses supply the rewards, height, timer
 * visibility, Init and the popup's purchase action, and can override the virtual members, whose
 * defaults describe an ordinary offer. Services such as the clock, gifts and signals come from the
 * shared dependencies.
 */
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Offers.Panels;

/// Base class for panels of a single offer, with fixed or selectable contents. Has no state that the offer already contains.
public abstract class AbstractOfferPanelViewModel(Offer offer, OfferDesignation designation, OfferPanelDependencies deps) : IBaseOfferPanelViewModel
{
    public Offer Offer => offer;
    public OfferDesignation Designation => designation;

    public string Id => offer.Id;
    public string AnalyticsId => offer.AnalyticsIdWithFallback;
    public int Sort => Data.sort;
    public long StartTime => Data.offeringStartTime;
    public long EndTime => Data.endTime;

    /// The seconds until the offer ends. At least 1 until it has actually ended.
    public long TimeRemainingSeconds => IsExpired || IsIndefinite ? 0 : Math.Max(1, EndTime.LocalSecondsUntilTimestamp(deps.TimeProvider));

    public abstract IReadOnlyList<PlayerReward> Rewards { get; }
    public abstract float Height { get; }
    public string? LayoutType => Data.Layout.type;
    public string? Background => Data.Layout.background;
    public string? FeaturedOfferBadge => Data.featuredOfferBadge;
    public OfferBubbleIconType BubbleIconType => Data.bubbleIconId;

    /// <summary>
    /// TimeRemainingSeconds is 0 for an indefinite offer as well as for an expired one, so check
    /// this to tell them apart.
    /// </summary>
    public bool IsIndefinite => Data.isIndefinite;
    public bool IsExpired => offer.IsExpired;
    public bool IsFree => Data.IsFree;
    public bool IsPromoted => Data.isPromoted;
    public bool IsPurchasable => offer.IsPurchasable;
    public bool DidPurchase => offer.DidPurchase;
    public bool IsBackendOffer => Data.isBackendOffer;
    /// <summary>
    /// An offer that doesn't come from the server can still be placed in this tab by its data.
    /// </summary>
    public bool ShouldShowInSpecialTab => IsBackendOffer || Data.shouldForceAppearInBackendOfferTab;
    public bool IsTemplateOffer => TemplateId is not null;
    public string? TemplateId => Data.TemplateId;
    public virtual bool ShouldShowInShop => true;
    public virtual bool IsDailyOffer => false;
    public virtual bool IsCollectingOffer => false;
    public virtual long NextUnlock => 0;

    public bool AllowedToPopup => Data.popupType != OfferPopupType.NotAllowed;
    /// <summary>
    /// Setting this changes the offer's own data, so another panel for the same offer sees the new
    /// time too.
    /// </summary>
    public long LastPopupTimestamp { get => Data.lastPopupTimestamp; set => Data.lastPopupTimestamp = value; }

    public OfferExtraGiftData? ExtraGiftData => deps.GiftOf(Id);

    public string TitleText => offer.DisplayName;
    /// <summary>
    /// Missing texts become empty strings here, while LayoutType, Background and FeaturedOfferBadge
    /// can be null.
    /// </summary>
    public virtual string SubtitleText => Data.subtitle ?? "";
    public string DescriptionText => Data.description ?? "";
    public virtual string RibbonText => Data.ribbon ?? "";

    /// The text above the price. For limited offers, it contains the number of past purchases and the limit.
    public virtual string BuyButtonTopText => IsFree ? ""
        : "Shop.BuyNow".Translate() + (ShouldShowStockCounter && Data.maxPurchaseAmount > 0 ? $" ({offer.TimesPurchased}/{Data.maxPurchaseAmount})" : "");

    /// The text that replaces the price of a free offer.
    public virtual string FreeText => IsFree ? "General.Free".Translate().InCapitals() : "";

    public abstract bool ShouldShowTimer { get; }
    public abstract bool Init();
    public abstract OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item);

    protected OfferData Data => offer.Data;
    protected OfferPanelDependencies Deps => deps;
    /// <summary>
    /// If overridden with false, BuyButtonTopText leaves out the counter even when there is a
    /// limit. Otherwise, one purchase out of three adds (1/3).
    /// </summary>
    protected virtual bool ShouldShowStockCounter => true;

    /// <summary>
    /// Only announces the end of the offer. The offer itself isn't changed here.
    /// </summary>
    public void HandleOfferFinished() => deps.ProjectContextSignalBus.TryFire(new OfferTimerFinishedSignal(offer));

    /// <summary>
    /// Returns false in every case, so that a check in a subclass can log its reason and fail in
    /// one statement. The second argument contains the panel's type and the offer's id but not the
    /// reason, so different reasons for one offer share it.
    /// </summary>
    protected bool Refuse(string reason)
    {
        VududuzLogger.LogReportedErrorOnce($"{GetType().Name} Error: {reason} offer: {Id}", $"{GetType().Name}.{Id}");
        return false;
    }
}
