using System.Globalization;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Offers.Panels;

/// Several offers that are shown together. Which parts can be bought may depend on previous purchases.
public class CompositeOfferViewModel : ICompositeOfferViewModel
{
    const int CharactersInLine = 44;
    const float LineHeight = 34;

    readonly CompositeOfferDto offer;
    readonly OfferPanelDependencies deps;
    readonly List<OfferData> offerDatas;
    readonly List<OfferPanelViewModel> parts = [];

    public CompositeOfferViewModel(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer, OfferPanelDependencies deps)
    {
        (this.offer, this.deps, IsBackendOffer) = (offer, deps, isBackendOffer);
        offerDatas = [.. offer.offers.Select((part, index) => ReadPart(part, isLast: index == offer.offers.Count - 1))];

        OfferData ReadPart(BackendOfferDTO part, bool isLast)
        {
            var data = OfferData.CreateFromBackendOffer(part, offerUnlockStageId, deps.ModelMapper);
            data.offeringStartTime = StartTime;
            data.offeringEndTime = EndTime;
            data.isIndefinite = IsIndefinite;
            data.CompositeOfferType = Type;
            data.layout = [data.Layout];
            (data.layout[0].type, data.layout[0].background) = (PartLayoutType(data.rewards?.Count ?? 0, isLast), Background);
            return data;
        }
    }

    public CompositeOfferType Type => offer.type;
    public CompositeOfferLayoutKind Arrangement => Type.Arrangement;
    public CompositeOfferPurchaseKind Rule => Type.Rule;

    public string Id => offer.id;
    public string AnalyticsId => offer.analyticsId;
    public int Sort => offer.sort;
    public long StartTime => offer.startTime;
    public long EndTime => offer.endTime;
    public long TimeRemainingSeconds
        => IsExpired || StartTime.isInFuture(deps.TimeProvider) ? 0 : Math.Max(1, EndTime.LocalSecondsUntilTimestamp(deps.TimeProvider));

    public string Title => offer.title ?? "";
    public string Subtitle => offer.subtitle ?? "";
    public string Description => offer.description ?? "";
    public string? Background => offer.layout?.background;
    public string? FeaturedOfferBadge => null;
    public OfferBubbleIconType BubbleIconType => offerDatas.FirstOrDefault()?.bubbleIconId ?? default;
    public string LayoutType => Arrangement switch
    {
        CompositeOfferLayoutKind.Row => GameConsts.Shop.Offers.COMPOSITE_SIDE_BY_SIDE_LAYOUT,
        CompositeOfferLayoutKind.Column => GameConsts.Shop.Offers.COMPOSITE_STACKED_LAYOUT,
        CompositeOfferLayoutKind.Grid => "grid",
        _ => GameConsts.Shop.Offers.DEFAULT_LAYOUT_TYPE,
    };

    public IReadOnlyList<OfferPanelViewModel> Parts => parts;
    public IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels => parts;

    /// The rewards of all offers in the panel, whether bought or not.
    public IReadOnlyList<PlayerReward> Rewards => [.. parts.SelectMany(part => part.Offer.Rewards)];

    public bool IsPromoted => offer.isPromoted;
    public bool IsBackendOffer { get; }
    public bool IsIndefinite => StartTime == 0 && EndTime == 0;
    public bool IsExpired => EndTime.isInPast(deps.TimeProvider);
    public bool IsPurchasable => IsAnythingPurchasable;
    public bool DidPurchase => parts.Exists(part => part.DidPurchase);
    public bool IsFree => parts.TrueForAll(part => part.IsFree);
    public bool IsCurrentFree => parts.Exists(part => part is { IsFree: true, DidPurchase: false, IsLocked: false });
    public bool IsDailyOffer => false;
    public bool IsCollectingOffer => false;
    public long NextUnlock => 0;
    public bool ShouldShowInShop => true;

    public bool AllowedToPopup => offerDatas is not [{ popupType: OfferPopupType.NotAllowed }, ..];
    public long LastPopupTimestamp
    {
        get => offerDatas.FirstOrDefault()?.lastPopupTimestamp ?? 0;
        set
        {
            if (offerDatas is [var first, ..]) first.lastPopupTimestamp = value;
        }
    }

    public OfferExtraGiftData? ExtraGiftData => deps.GiftOf(Id);

    public bool IsAnythingPurchasable => Arrangement == CompositeOfferLayoutKind.Pages ? !parts.TrueForAll(part => part.DidPurchase) : !IsExpired && Rule switch
    {
        CompositeOfferPurchaseKind.One or CompositeOfferPurchaseKind.OneOrAll => !DidPurchase,
        CompositeOfferPurchaseKind.Chain when Arrangement == CompositeOfferLayoutKind.Row => !parts.TrueForAll(part => part.DidPurchase),
        _ => Bought < Stock,
    };

    /// True if the offers in the panel show how many are left, which is only useful if they can be bought independently.
    public bool ShouldShowStockCounter => Rule is not (CompositeOfferPurchaseKind.One or CompositeOfferPurchaseKind.OneOrAll)
        && Type != CompositeOfferType.GridBuyChain;

    /// The height of the panel in canvas units, including the title.
    public float Height => Arrangement == CompositeOfferLayoutKind.Pages ? 430 : HeadHeight + Arrangement switch
    {
        CompositeOfferLayoutKind.Row => 652 + (Subtitle == "" ? 0 : 12) + (Rule == CompositeOfferPurchaseKind.OneOrAll ? 190 : 40),
        CompositeOfferLayoutKind.Column => 120 + offerDatas.Sum(part => HeightInColumn(part.rewards?.Count ?? 0)) + (Subtitle == "" ? 0 : 40),
        _ => 58 + (offerDatas.Count + 2) / 3 * 320 + (Subtitle == "" ? 0 : 109),
    };

    int Bought => parts.Sum(part => part.Offer.TimesPurchased);
    int Stock => parts.Sum(part => part.Offer.Data.maxPurchaseAmount);

    float HeadHeight => HeightOf(Subtitle) + (Subtitle != ""
        && Type is CompositeOfferType.SideBySideUnlimited or CompositeOfferType.SideBySideBuyOneOrAll or CompositeOfferType.SideBySideBuyChain ? 40 : 0)
        + HeightOf(Description) + (Description == "" ? 0 : 56);

    public static float HeightInColumn(int rewardsCount) => rewardsCount > 4 ? 212 : 168;

    public bool Init() => true;

    /// Starts all offers in the panel. `createOfferPanelViewModel` starts one offer, and returns null if that isn't possible. The result is then false, and
    /// the panel isn't shown.
    public bool TryStartOffer(Func<OfferData, IOfferPanelViewModel?> createOfferPanelViewModel)
    {
        parts.Clear();
        foreach (var data in offerDatas)
        {
            if (createOfferPanelViewModel(data) is not OfferPanelViewModel part) return false;
            part.Composite = this;
            parts.Add(part);
        }
        return true;
    }

    public bool Has(Offer offer) => parts.Exists(part => part.Id == offer.Id);

    /// True if the parts of this composite offer must be bought in order and the previous part isn't bought yet.
    public bool IsLocked(OfferPanelViewModel part) => Rule == CompositeOfferPurchaseKind.Chain && parts.IndexOf(part) is > 0 and var index
        && !parts[index - 1].DidPurchase;

    public virtual bool IsPurchaseAllowed(OfferPanelViewModel part) => IsAnythingPurchasable;

    public CompositeOfferSeparatorKind SeparatorBefore(int index) => Rule switch
    {
        _ when index == 0 => CompositeOfferSeparatorKind.None,
        CompositeOfferPurchaseKind.Chain => CompositeOfferSeparatorKind.Arrow,
        CompositeOfferPurchaseKind.One => CompositeOfferSeparatorKind.Or,
        CompositeOfferPurchaseKind.OneOrAll when index < parts.Count - 1 => CompositeOfferSeparatorKind.Or,
        _ => CompositeOfferSeparatorKind.None,
    };

    /// What a popup with this offer does when the player clicks the price. It is closed after the last possible purchase.
    public OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item) =>
        new(shouldClose: Rule is CompositeOfferPurchaseKind.One or CompositeOfferPurchaseKind.OneOrAll || Bought + 1 == Stock, shouldPurchase: true,
            shouldOpenShop: false);

    /// Called when the time of the composite offer is over. Ends each of the offers that it consists of.
    public void HandleOfferFinished()
    {
        foreach (var part in parts) part.HandleOfferFinished();
    }

    string PartLayoutType(int rewardsCount, bool isLast)
    {
        if (Arrangement is CompositeOfferLayoutKind.Grid or CompositeOfferLayoutKind.Pages) return LayoutType;
        if (isLast && Rule == CompositeOfferPurchaseKind.OneOrAll) return $"{LayoutType}.buyall";
        if (rewardsCount is < 1 or > 8) VududuzLogger.LogReportedError($"Unexpected, can't find layout for `{rewardsCount}` rewards!");
        return $"{LayoutType}.{(rewardsCount is < 5 or > 8 ? "mini" : rewardsCount < 7 && Arrangement == CompositeOfferLayoutKind.Row ? "wide" : "normal")}";
    }

    static float HeightOf(string text) => CountLines(text) * LineHeight;

    /// Estimates the number of lines that a text takes in the offer's panel. Chinese, Japanese and Korean characters count twice, since they are wider.
    static int CountLines(string text)
    {
        if (text == "") return 0;
        var (lines, column) = (1, 0);
        foreach (var character in text)
        {
            column += char.GetUnicodeCategory(character) == UnicodeCategory.OtherLetter ? 2 : 1;
            if (column <= CharactersInLine && character != '\n') continue;
            lines++;
            column = character == '\n' ? 0 : 1;
        }
        return lines;
    }
}
