using Game.Cloud;
using Game.Leaderboards;
using Game.Missions;
using Game.Passes;
using Game.Rewards;

namespace Game.LiveEvents;

/// The live events as the rest of the game sees them: what runs, how far the player has come, and what is to be taken.
public interface ILiveEventsManager
{
    const int DAYS_TO_KEEP_LIVE_EVENTS = 30, DAYS_TO_KEEP_DECK_EVENTS = 1, FINISHED_EVENTS_HOURS_AGO = 24;

    event Action<IReadOnlyList<LiveEvent>>? OnEventsRefreshed;

    /// The player has now seen all new events of one kind.
    event Action<IReadOnlyList<LiveEvent>>? OnAllNewEventsSeen;

    /// Fired before the points are counted.
    event Action<LiveEventPointsAddedArgs>? OnPointsAdded;
    event Action? OnBecameUnlocked;
    event Action<EventTierCompletedArgs>? EventTierCompleted;
    event Action<LiveEventRewardsClaimedEventArgs>? OnRewardsClaimed;

    /// Heard of for the first time, perhaps long before it begins.
    event Action<LiveEvent>? OnLiveEventAdded;
    event Action<BackendScoreSyncedEventArgs>? OnBackendScoreSynced;

    /// What runs and what is announced, the earliest end first. One list for the whole run of the game.
    IReadOnlyList<LiveEvent> AllLiveEvents { get; }

    /// Asks the server at most once an hour.
    Task Refresh(CancellationToken cancellationToken = default);

    /// One runs that the player hasn't seen.
    bool HasNewLiveEventsOfType(SideQuestType type);

    /// True where it was new.
    bool MarkEventAsSeen(LiveEvent liveEvent);

    /// Into the given list: what has ended within a day and still has something for the player.
    void GetEndedEvents(List<LiveEvent> result);
    bool TryGetFirstEventOfType(MissionType missionType, SideQuestType type, out LiveEvent? result);

    /// Cap is the target of the last tier, or the highest number there is where points have no limit, as in a deck.
    (int Cap, int Points) GetScores(LiveEvent liveEvent);
    Task AddEventPoints(LiveEvent liveEvent, int pointsToAdd, string origin);

    /// The rewards that were given; null where there was nothing to take.
    IReadOnlyList<PlayerReward>? ClaimRewards(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);

    /// Fills the given list. Each row tells what its rank wins.
    Task<Result<IReadOnlyList<LiveEventLeaderboardItemViewModel>>> GetLeaderboard(
        CancellationToken cancellationToken, LiveEvent liveEvent, List<LiveEventLeaderboardItemViewModel> resultItems);

    /// Takes over the player's score as the board knows it.
    void SyncWithBackendScore(LiveEvent liveEvent, int backendScore);

    /// Opens an event's booster. False where no such event is known.
    Task<bool> CollectLiveEventSubscriptionStateReward(int eventNumericId, bool isDoubleRewards);
    Task<bool> RevokeLiveEventSubscriptionState(int eventNumericId);
}

/// Over the cap, when the points before were already as many as the last tier asks for.
public readonly record struct LiveEventPointsAddedArgs(LiveEvent liveEvent, int pointsAdded, bool wasOvercap);

public readonly record struct EventTierCompletedArgs(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);
public readonly record struct LiveEventRewardsClaimedEventArgs(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);
public readonly record struct BackendScoreSyncedEventArgs(LiveEvent liveEvent);
