using Game.Cloud;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.GuildEvents;
using Game.Missions;
using Game.Passes;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.LiveEvents.Home;

/// The number of rewards to collect in all live events or all tournaments, and the time until the first of them ends.
public sealed class LiveEventsBubbleViewModel(SideQuestType liveEventType, LiveEventsBubbleViewModel.Factory services)
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly List<LiveEvent> ended = [];
    CancellationTokenSource? refreshing;
    Action? onRefreshed;
    LiveEvent? closest;

    public sealed record Factory(ILiveEventsManager LiveEvents, IGuildEventsManager GuildEvents, IDeckCardRewardManager Decks, ILiveEventUnlockCondition Unlock,
        IInternetConnectionManager Connection, ILocalPlayerProvider Players, ITimeProvider Clock, IProjectContextSignalBus Signals)
    {
        internal IPlayer? Player => Players.LocalPlayer;

        public LiveEventsBubbleViewModel Create(SideQuestType liveEventType) => new(liveEventType, this);
    }

    public event Action? OnBecameUnlocked
    {
        add => services.LiveEvents.OnBecameUnlocked += value;
        remove => services.LiveEvents.OnBecameUnlocked -= value;
    }

    public SideQuestType LiveEventType => liveEventType;
    public Task<bool> IsUnlocked => services.Unlock.IsUnlocked();
    public int UnclaimedRewardCount { get; private set; }

    public bool HasNewLiveEvents => services.LiveEvents.HasNewLiveEventsOfType(liveEventType);

    /// True if the live events of this type can't be loaded because there is no connection. Only tournaments need one.
    public bool IsOffline => liveEventType == SideQuestType.Tournament && !services.Connection.IsConnectedToInternet;

    /// The seconds until the first of the running live events ends. Only 0 if it is over, since looking for the next one would otherwise return the same
    /// event again.
    public long GetClosestTimeRemainingSeconds() => closest is { IsLive: true } ? Math.Max(1, closest.EndTime.LocalSecondsUntilTimestamp(services.Clock)) : 0;

    public void Init(Action onRefreshed)
    {
        HandleDestroy();
        this.onRefreshed = onRefreshed;
        refreshing = new();
        var events = services.LiveEvents;
        var guilds = services.GuildEvents;
        var decks = services.Decks;
        var connection = services.Connection;
        void AfterList(IReadOnlyList<LiveEvent> all) => Recount();
        void AfterClaim(LiveEventRewardsClaimedEventArgs claim) => Recount();
        void AfterPoints(LiveEventPointsAddedArgs points) => Recount();
        void AfterTier(EventTierCompletedArgs tier) => Recount();
        void AfterGuild(LiveEvent liveEvent) => Recount();
        void AfterDeck(string eventId) => Recount();
        subscriptionSet.To(() => events.OnEventsRefreshed += AfterList, () => events.OnEventsRefreshed -= AfterList);
        subscriptionSet.To(() => events.OnAllNewEventsSeen += AfterList, () => events.OnAllNewEventsSeen -= AfterList);
        subscriptionSet.To(() => events.OnRewardsClaimed += AfterClaim, () => events.OnRewardsClaimed -= AfterClaim);
        subscriptionSet.To(() => events.OnPointsAdded += AfterPoints, () => events.OnPointsAdded -= AfterPoints);
        subscriptionSet.To(() => events.EventTierCompleted += AfterTier, () => events.EventTierCompleted -= AfterTier);
        // a booster also unlocks rewards for previous progress
        subscriptionSet.To<LiveEventSubscriptionStateChangedSignal>(services.Signals, _ => Recount());
        subscriptionSet.To(() => guilds.OnGuildProgressChanged += AfterGuild, () => guilds.OnGuildProgressChanged -= AfterGuild);
        subscriptionSet.To(() => decks.OnCardCollected += AfterDeck, () => decks.OnCardCollected -= AfterDeck);
        subscriptionSet.To(() => connection.OnInternetConnectionChanged += onRefreshed, () => connection.OnInternetConnectionChanged -= onRefreshed);
        if (services.Player is { } player) subscriptionSet.To(() => player.onDeckCurrencyChanged += AfterDeck, () => player.onDeckCurrencyChanged -= AfterDeck);
        LookForNext();
    }

    /// Called when a live event has ended. Counts the rewards to collect again and looks for the next event, which may have to be loaded from the server.
    public void LookForNext()
    {
        Recount();
        services.LiveEvents.Refresh(refreshing?.Token ?? CancellationToken.None).Forget();
    }

    public void HandleDestroy()
    {
        subscriptionSet.Dispose();
        refreshing?.Cancel();
        refreshing = null;
    }

    /// Counts the rewards that the player can collect in this type of live event. Events that have ended are included for a limited time.
    void Recount()
    {
        services.LiveEvents.GetEndedEvents(ended);
        var all = services.LiveEvents.AllLiveEvents.Concat(ended).Where(one => one.Type == liveEventType).DistinctBy(one => one.Id).ToList();
        closest = all.Where(one => one.IsLive).MinBy(one => one.EndTime);
        UnclaimedRewardCount = all.Where(one => one.IsLive || one.Data.IsOverAndInTimeFrame(services.Clock, ILiveEventsManager.FINISHED_EVENTS_HOURS_AGO))
            .Sum(CountUnclaimed);
        onRefreshed?.Invoke();
    }

    int CountUnclaimed(LiveEvent one)
    {
        if (one.Data.IsDeckType) return services.Decks.GetUnclaimedRewards(one.Data);
        if (services.GuildEvents.ShouldJoinGuild(one)) return 0;
        return Completed(BattlePassTierRewardType.FreeTier, one.PersonalTiers.Count)
            + (one.Progress.UnlockedRewardTrack == BattlePassTierRewardType.FreeTier
                ? 0 : Completed(BattlePassTierRewardType.PremiumTier, one.PaidPersonalTiers.Count))
            + services.GuildEvents.GetClaimableGuildTiersCount(one);

        int Completed(BattlePassTierRewardType track, int tiers)
            => Enumerable.Range(0, tiers).Count(tier => one.Progress.GetStatus(tier, track) == LiveEventTierStatus.Completed);
    }
}
