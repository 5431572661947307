using Game.Offers.Panels;
using Game.Passes;

namespace Game.Offers;

/// Manages the offers that the player can see and buy.
public interface IOffersManager
{
    /// Raised with the new panels of the shop's offers. Can be raised several times in a row.
    event Action<IReadOnlyList<IBaseOfferPanelViewModel>>? OnShopOffersRefreshed;

    IReadOnlyList<IBaseOfferPanelViewModel> AllOfferPanelViewModels { get; }

    /// Updates the offers that the player sees. refreshContext is the event that caused the update, if any. backendRefreshType tells whether new offers are
    /// requested from the server.
    Task Refresh(IShopRefreshContext? refreshContext = null, BackendOffersRefreshType backendRefreshType = BackendOffersRefreshType.DefaultBehavior);

    /// Checks for offers that sell a missing resource. Called before the player is shown other ways to get it.
    Task RefreshOffersFor(MissingResource? missing) =>
        missing is { } resource ? Refresh(new IShopRefreshContext.InsufficientFunds([resource]), BackendOffersRefreshType.SkipRefresh) : Task.CompletedTask;

    IReadOnlyList<IOfferPanelViewModel> GetMiniEventOffersByIds(IReadOnlyCollection<string> ids);
    IReadOnlyList<IOfferPanelViewModel> TryGetCurrentlyRunningRemoteMiniEventOffers();
    IReadOnlyList<IOfferPanelViewModel> GetRelevantPassOffers(PassType passType);
    IOfferPanelViewModel? TryGetLiveEventPassOffer(int numericId, bool doublePass);
    IBaseOfferPanelViewModel? TryGetExtraBuilderOfferViewModel();
}

public enum BackendOffersRefreshType { DefaultBehavior, ForceRefresh, SkipRefresh, ForceRefreshAndInvalidate }
