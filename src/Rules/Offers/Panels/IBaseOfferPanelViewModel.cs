namespace Game.Offers.Panels;

/// What a player sees as one offer, single or put together.
public interface IBaseOfferPanelViewModel
{
    string Id { get; }
    string AnalyticsId { get; }

    /// By these two a list of the online world's offers is ordered; the times are timestamps.
    int Sort { get; }
    long StartTime { get; }

    float Height { get; }
    bool IsFree { get; }
    bool IsPromoted { get; }
    bool IsPurchasable { get; }
    bool DidPurchase { get; }
    bool IsBackendOffer { get; }
    bool ShouldShowInShop { get; }
    bool ShouldShowInSpecialTab => IsBackendOffer;

    /// A pack of several days, when its next one comes, and whether the player is collecting it.
    bool IsDailyOffer { get; }
    long NextUnlock { get; }
    bool IsCollectingOffer { get; }

    OfferExtraGiftData? ExtraGiftData { get; }
    bool HasActiveGift => ExtraGiftData is { didCollect: false, lastGiftTimestamp: > 0 };

    /// False for one that can't be shown.
    bool Init();
}

public interface IOfferPanelViewModel : IBaseOfferPanelViewModel
{
    Offer Offer { get; }

    /// Paid by watching an advertisement.
    bool IsAdGated { get; }
}

/// Several offers in one panel.
public interface ICompositeOfferViewModel : IBaseOfferPanelViewModel
{
    CompositeOfferType Type { get; }

    /// The part whose turn it is costs nothing.
    bool IsCurrentFree { get; }
}

/// The player puts the pack together.
public interface IPackBuilderOfferPanelViewModel : IBaseOfferPanelViewModel;
