using Game.Offers.Panels;
using Game.Passes;

namespace Game.Offers;

/// Decides which offers the player can see and buy.
public interface IOffersManager
{
    /// May come several times in a row, with new panels each time.
    event Action<IReadOnlyList<IBaseOfferPanelViewModel>>? OnShopOffersRefreshed;

    IReadOnlyList<IBaseOfferPanelViewModel> AllOfferPanelViewModels { get; }

    /// The context tells what has happened, if anything has.
    Task Refresh(IShopRefreshContext? refreshContext = null, BackendOffersRefreshType backendRefreshType = BackendOffersRefreshType.DefaultBehavior);

    /// Before the player hears where to get more of it: the trader may have an answer.
    Task LookFor(MissingResource? missing) =>
        missing is { } resource ? Refresh(new IShopRefreshContext.InsufficientFunds([resource]), BackendOffersRefreshType.SkipRefresh) : Task.CompletedTask;

    IReadOnlyList<IOfferPanelViewModel> GetMiniEventOffersByIds(IReadOnlyCollection<string> ids);
    IReadOnlyList<IOfferPanelViewModel> TryGetCurrentlyRunningRemoteMiniEventOffers();
    IReadOnlyList<IOfferPanelViewModel> GetRelevantPassOffers(PassType passType);
    IOfferPanelViewModel? TryGetLiveEventPassOffer(int numericId, bool doublePass);
    IBaseOfferPanelViewModel? TryGetExtraBuilderOfferViewModel();
}

public enum BackendOffersRefreshType { DefaultBehavior, ForceRefresh, SkipRefresh, ForceRefreshAndInvalidate }
