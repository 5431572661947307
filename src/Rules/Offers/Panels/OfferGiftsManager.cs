using Game.Analytics;
using Game.Cloud;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Offers.Panels;

public sealed class OfferGiftsManager(
    IOffersManager offers, OfferGiftsConfig config, IRewardDataContainer bundles, IRewardsMutator mutator, IABTests tests, ILocalPlayerProvider players,
    ISaveGameService saves, IEventScheduler scheduler, ITimeProvider clock, IAnalyticsManager analytics, IProjectContextSignalBus signals)
    : SignalListenerBase, IOfferGiftsManager
{
    const string REMOTE_CONFIG_PLAYER_PREFS_KEY = "OfferGiftsEnabled";

    long? scheduledEventId;

    bool IsAllowed => tests.ShouldAllowFreeGiftsOnOffers;

    public override void Initialize()
    {
        listening.To(() => offers.OnShopOffersRefreshed += TryEnqueueGifts, () => offers.OnShopOffersRefreshed -= TryEnqueueGifts);
        listening.To<ValuesFetchedSignal>(signals, _ =>
        {
            if (PlayerPrefsHelper.GetBool(REMOTE_CONFIG_PLAYER_PREFS_KEY) == IsAllowed) return;
            PlayerPrefsHelper.SetBool(REMOTE_CONFIG_PLAYER_PREFS_KEY, IsAllowed);
            if (IsAllowed) TryEnqueueGifts();
        });
    }

    public PlayerReward? TryCollectGift(IBaseOfferPanelViewModel? offerViewModel)
    {
        if (offerViewModel is not { HasActiveGift: true, ExtraGiftData: { } gift } || players.LocalPlayer is not { data.OfferGiftsData: var today } player)
            return null;
        if (bundles.GetRewardBundle(config.rewardBundle)?.GenerateReward() is not { } drawn) return null;
        var reward = mutator.MutateReward(drawn, allowArtifactsToExceedLimit: true)[0];
        using (saves.BeginTransaction())
        {
            (gift.didCollect, gift.lastGiftTimestamp) = (true, clock.Now.toRoundedTimestamp());
            today.lastGiftCollectionTime = gift.lastGiftTimestamp;
            analytics.ReportOfferFreeGiftCollected(offerViewModel.AnalyticsId, reward, today.currentGiftIntervalIndex++);
            player.CollectReward(reward, new("OfferFreeGift"), shouldSave: true);
        }
        signals.TryFire(new OfferFreeGiftDataChangedSignal());
        TryEnqueueGifts();
        return reward;
    }

    void TryEnqueueGifts() => TryEnqueueGifts(offers.AllOfferPanelViewModels);

    /// Attaches a free gift to one of the shop's offers, or schedules it if the waiting time since the last one isn't over. There is only one gift at a time,
    /// and none before the server's offers are loaded.
    void TryEnqueueGifts(IReadOnlyList<IBaseOfferPanelViewModel> allOffers)
    {
        if (players.LocalPlayer is not { data.OfferGiftsData: var today }) return;
        ForgetYesterday(today);
        if (!IsAllowed || config.dailyGiftIntervalsSeconds.Count == 0
            || !allOffers.Any(offer => offer.IsBackendOffer) || allOffers.Any(offer => offer.HasActiveGift)) return;
        var next = today.currentGiftIntervalIndex < config.dailyGiftIntervalsSeconds.Count
            ? today.lastGiftCollectionTime.localTimeFromTimestamp().AddSeconds(config.dailyGiftIntervalsSeconds[today.currentGiftIntervalIndex])
            : clock.Today.AddDays(1);
        if (next <= clock.Now) Place(today, allOffers);
        else scheduledEventId = scheduler.Schedule(new(next.AddMilliseconds(5), TryEnqueueGifts), scheduledEventId);
    }

    /// Resets the free gifts that are attached to offers in the shop when a new day has begun. Changing the system clock can't give the gifts of a day twice.
    /// If the clock was ahead once, new gifts are available after a day at the latest.
    void ForgetYesterday(OfferGiftsPlayerData today)
    {
        var (day, tomorrow) = (clock.Today.toRoundedTimestamp(), clock.Today.AddDays(1).toRoundedTimestamp());
        var isAhead = today.giftIntervalDayTimestamp > tomorrow;
        if (isAhead && (today.longestWait == 0 || today.longestWait > tomorrow)) today.longestWait = tomorrow;
        if (today.giftIntervalDayTimestamp < day || isAhead && day >= today.longestWait)
        {
            (today.currentGiftIntervalIndex, today.lastGiftCollectionTime, today.longestWait) = (0, 0, isAhead ? tomorrow : 0);
            today.giftIntervalDayTimestamp = Math.Max(today.giftIntervalDayTimestamp, day);
            today.perOfferGiftData.Clear();
        }
        today.lastGiftCollectionTime = Math.Min(today.lastGiftCollectionTime, clock.Now.toRoundedTimestamp());
    }

    /// Attaches the free gift to one of the shop's offers. Never to the first one, since the player should have to look for it.
    void Place(OfferGiftsPlayerData today, IReadOnlyList<IBaseOfferPanelViewModel> allOffers)
    {
        if (allOffers.Where(offer => offer.ShouldShowInShop).InPopupOrder().Skip(1).FirstOrDefault(IsEligible) is not { } offer) return;
        var gift = today.GetOrCreateOfferData(offer.Id);
        gift.lastGiftTimestamp = clock.Now.toRoundedTimestamp();
        gift.didCollect = false;
        gift.giftPositionIndex = GameRandom.Next(offer.PossibleGiftPositions);
        signals.TryFire(new OfferFreeGiftDataChangedSignal());
    }

    bool IsEligible(IBaseOfferPanelViewModel offer) =>
        offer is { IsExpired: false, AllowedToPopup: true, IsPurchasable: true } and not ({ IsDailyOffer: true, DidPurchase: true }
            or ICompositeOfferViewModel { Type: CompositeOfferType.StringOffer } or ICompositeOfferViewModel { IsAnythingPurchasable: false })
        && (offer.ExtraGiftData is not { lastGiftTimestamp: > 0 } gift
            || gift.didCollect && gift.lastGiftTimestamp.localTimeFromTimestamp().Date != clock.Today);
}
