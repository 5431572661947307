using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

/// Selects the offer that the button for offers in the kingdom shows, and switches to the next promoted one after some time.
public sealed class PromotedOfferSelector(IOffersManager offers, OfferConfiguration configuration,
    IRewardTypeToDiamondsConverter diamondsConverter, ILocalPlayerProvider players, IFrameScheduler frameScheduler)
    : IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly CancellationTokenSource ending = new();
    List<IBaseOfferPanelViewModel> promoted = [];
    int current;
    bool isPaused;

    /// Raised when the kingdom's button for promoted offers may have to show another offer.
    public event Action? OnRefreshNeeded;

    public IBaseOfferPanelViewModel? CurrentPromotedOffer => promoted.ElementAtOrDefault(current);

    /// The most valuable reward of the offer that the kingdom's offer button currently shows, including rewards among which the player can choose. Null if it
    /// shows none.
    public PlayerReward? MainReward => CurrentPromotedOffer?.Rewards.MaxBy(reward =>
        diamondsConverter.GetDiamondConversionPriceForReward(reward, 1, considerAmount: true));

    public void PauseRotation() => isPaused = true;
    public void ResumeRotation() => isPaused = false;

    /// Follows changes of the offers, and starts their first refresh.
    public void Initialize()
    {
        subscriptionSet.To(() => offers.OnShopOffersRefreshed += Choose, () => offers.OnShopOffersRefreshed -= Choose);
        players.RunAfterReady(() =>
        {
            offers.Refresh().Forget();
            Rotate().Forget();
        });
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        ending.Cancel();
    }

    /// Switches the kingdom's offer button to the next offer when its time has come. Uses a single task for all offers, to avoid allocations. While the
    /// rotation is paused, the time continues, so the next offer may appear as soon as it is resumed.
    Task Rotate()
    {
        var due = NextTurn();
        return frameScheduler.Until(() =>
        {
            if (isPaused || frameScheduler.UnscaledTime < due) return false;
            due = NextTurn();
            promoted.RemoveAll(offer => offer.IsExpired || !offer.IsPurchasable);
            current = promoted.Count == 0 ? 0 : (current + 1) % promoted.Count;
            OnRefreshNeeded?.Invoke();
            return false;
        }, ending.Token);

        double NextTurn() => frameScheduler.UnscaledTime + configuration.secondsToRotatePromotedBubble;
    }

    /// Selects the offers that the kingdom's offer button shows in turn. Those for passes, builders and mini events are excluded, since they are promoted
    /// elsewhere.
    void Choose(IReadOnlyList<IBaseOfferPanelViewModel> all)
    {
        promoted = [.. all.Where(offer =>
            offer is { IsPromoted: true, IsPurchasable: true, IsExpired: false, IsPremiumBattlePassOffer: false, IsExtraBuilderOffer: false }
            && offer is not IOfferPanelViewModel { Offer.Data.IsMiniEventOffer: true })];
        current = 0;
        OnRefreshNeeded?.Invoke();
    }
}
