using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

/// Goes through the offers that are promoted, one after the other, for whoever shows one at a time.
public sealed class PromotedOfferSelector(IOffersManager offers, OfferConfiguration configuration,
    IRewardTypeToDiamondsConverter worth, ILocalPlayerProvider players, IFrameScheduler frameScheduler)
    : IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly CancellationTokenSource ending = new();
    List<IBaseOfferPanelViewModel> promoted = [];
    int current;
    bool isPaused;

    /// It may be time to show another offer.
    public event Action? OnRefreshNeeded;

    public IBaseOfferPanelViewModel? CurrentPromotedOffer => promoted.ElementAtOrDefault(current);

    /// Of what it gives, or lets the player choose, the thing that is worth most.
    public PlayerReward? MainReward => CurrentPromotedOffer?.Rewards.MaxBy(reward => worth.GetDiamondConversionPriceForReward(reward, 1, considerAmount: true));

    public void PauseRotation() => isPaused = true;
    public void ResumeRotation() => isPaused = false;

    /// The first look at the offers of a run is taken here.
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

    /// One wait for all turns leaves no garbage. Who comes back after a pause sees the next offer at once, if its time has come.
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

    /// Passes, builders and mini events are promoted in their own places.
    void Choose(IReadOnlyList<IBaseOfferPanelViewModel> all)
    {
        promoted = [.. all.Where(offer =>
            offer is { IsPromoted: true, IsPurchasable: true, IsExpired: false, IsPremiumBattlePassOffer: false, IsExtraBuilderOffer: false }
            && offer is not IOfferPanelViewModel { Offer.Data.IsMiniEventOffer: true })];
        current = 0;
        OnRefreshNeeded?.Invoke();
    }
}
