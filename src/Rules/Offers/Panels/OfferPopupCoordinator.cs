using Game.Cloud;
using Game.News;
using Game.Passes;
using Game.Players;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

/// Decides which offer is shown as a popup, and how often.
public sealed class OfferPopupCoordinator(
    IOffersManager offers, OfferTemplatesManager templates, IOfferScreenUIController screen,
    IPassManagerProvider passes, IFirebaseRemoteConfigManager remoteConfig, OfferConfiguration configuration,
    ILocalPlayerProvider players, ITimeProvider clock, IProjectContextSignalBus signals) : IPopupStep, IInitializable, IDisposable
{
    const string OFFER_POPUP_INTERVAL_SECONDS_KEY = "OFFER_POPUP_INTERVAL_SECONDS";
    const string LOGIN_TO_FIRST_POPUP_INTERVAL_SECONDS = "LOGIN_TO_FIRST_POPUP_INTERVAL_SECONDS";

    enum OfferPopupState { ForcePopup, PopupIfPossible, NotAllowed }

    readonly SubscriptionSet subscriptionSet = new();
    readonly CancellationTokenSource leaving = new();

    /// The offers that are waiting to be shown in a popup. The first one is shown next, and stays in the queue until the player has seen it.
    readonly List<IBaseOfferPanelViewModel> queue = [];
    int secondsBetween = PlayerPrefsHelper.GetInt(OFFER_POPUP_INTERVAL_SECONDS_KEY, configuration.popupIntervalMinutes * 60);
    int secondsToFirst = PlayerPrefsHelper.GetInt(LOGIN_TO_FIRST_POPUP_INTERVAL_SECONDS, configuration.loginToFirstPopupIntervalMinutes * 60);
    DateTime? lastPopup;

    public PopupPriority Place => PopupPriority.Offer;

    public void Initialize()
    {
        subscriptionSet.To<OfferPopupShownSignal>(signals, shown => Remember(shown.offer));
        if (remoteConfig.AllowFetched) ApplySettings(remoteConfig.SystemValues);
        else remoteConfig.ApplyWhenFetched(ApplySettings);
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        leaving.Cancel();
    }

    public void Prepare() => TryEnqueueOffers();
    public bool TryShow() => TryShowOfferPopup(leaving.Token);

    /// Sets the time from the login to the first popup with an offer, and the time between further ones. Both are saved for later runs of the game. If
    /// secondsBetweenPopups is 0, only one popup is shown per run.
    public void SetPopupIntervalSeconds(int loginToFirstPopupIntervalSeconds, int secondsBetweenPopups)
    {
        (secondsToFirst, secondsBetween) = (loginToFirstPopupIntervalSeconds, secondsBetweenPopups);
        PlayerPrefsHelper.SetInt(LOGIN_TO_FIRST_POPUP_INTERVAL_SECONDS, secondsToFirst);
        PlayerPrefsHelper.SetInt(OFFER_POPUP_INTERVAL_SECONDS_KEY, secondsBetween);
    }

    /// Adds the next offer to the queue of popups if the queue is empty. Before that, removes offers that were bought or have ended.
    public void TryEnqueueOffers()
    {
        queue.RemoveAll(offer => StateOf(offer) == OfferPopupState.NotAllowed || !offers.AllOfferPanelViewModels.Contains(offer));
        if (queue.Count > 0 || players.LocalPlayer == null) return;
        var byState = offers.AllOfferPanelViewModels.Where(offer => offer.ShouldShowInShop).ToLookup(StateOf);
        var next = byState[OfferPopupState.ForcePopup].InPopupOrder().FirstOrDefault()
            ?? (HasEnoughTimePassed() ? byState[OfferPopupState.PopupIfPossible].InPopupOrder().FirstOrDefault() : null);
        if (next != null) queue.Add(next);
    }

    /// Shows the next offer as a popup. False if there is none.
    public bool TryShowOfferPopup(
        CancellationToken cancellationToken = default, IBaseOfferPanelViewModel? forcedOffer = null,
        bool shouldWaitForEmptyScreenStack = true, bool isPromotedOffer = false)
    {
        if (cancellationToken.IsCancellationRequested) return false;
        if (forcedOffer != null)
        {
            queue.Remove(forcedOffer);
            queue.Insert(0, forcedOffer);
        }
        if (queue is not [var next, ..]) return false;
        screen.ShowOffer(next, shouldWaitForEmptyScreenStack, isPromotedOffer, cancellationToken).Forget();
        return true;
    }

    /// Called when the player lacks a resource for an upgrade. Shows an offer that contains it, if there is one that hasn't been shown to him yet.
    public void TryShowInPlaceOf(MissingResource missing)
    {
        if (templates.GetOfferPanelForOutOf(offers.AllOfferPanelViewModels, missing) is { LastPopupTimestamp: 0 } offer)
            TryShowOfferPopup(leaving.Token, offer, shouldWaitForEmptyScreenStack: false);
    }

    /// Applies the server's settings for popups. If it hasn't responded, those of an earlier run remain valid.
    void ApplySettings(ISystemValues values)
    {
        if (remoteConfig.AllowFetched) SetPopupIntervalSeconds(values.LoginToFirstOfferPopupIntervalSeconds, values.OffersPopupDelaySeconds);
    }

    void Remember(IBaseOfferPanelViewModel offer)
    {
        queue.Remove(offer);
        lastPopup = clock.Now;
        offer.LastPopupTimestamp = clock.Now.toTimestamp();
    }

    /// Determines whether an offer can be shown as a popup. Offers that don't come from the server are shown once, as soon as possible.
    OfferPopupState StateOf(IBaseOfferPanelViewModel offer) => offer switch
    {
        { IsExpired: true } or { AllowedToPopup: false } or { IsDailyOffer: true, DidPurchase: true } => OfferPopupState.NotAllowed,
        ICompositeOfferViewModel { IsAnythingPurchasable: false } => OfferPopupState.NotAllowed,
        { IsPremiumBattlePassOffer: true } when offer.TryGetPassType() is { } pass
            && !passes.GetManager(pass).DidSeeCurrentCycle() => OfferPopupState.NotAllowed,
        { IsLocalOffer: true, LastPopupTimestamp: 0 } => OfferPopupState.ForcePopup,
        _ => offer.LastPopupTimestamp.IsInPastOrEqual(clock)
            && (offer.LastPopupTimestamp + configuration.offerPopupExclusionMinutes * 60_000L).isInFuture(clock)
            ? OfferPopupState.NotAllowed
            : OfferPopupState.PopupIfPossible,
    };

    bool HasEnoughTimePassed() =>
        players.LocalPlayer!.SessionStartTime.AddSeconds(secondsToFirst) <= clock.Now
        && (lastPopup is not { } last || secondsBetween > 0 && last.AddSeconds(secondsBetween) <= clock.Now);
}
