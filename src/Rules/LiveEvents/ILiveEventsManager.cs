using Game.Cloud;
using Game.Leaderboards;
using Game.Missions;
using Game.Passes;
using Game.Rewards;

namespace Game.LiveEvents;

/// Manages the live events: the current ones, the player's progress, and the rewards to claim.
public interface ILiveEventsManager
{
    const int DAYS_TO_KEEP_LIVE_EVENTS = 30, DAYS_TO_KEEP_DECK_EVENTS = 1, FINISHED_EVENTS_HOURS_AGO = 24;

    event Action<IReadOnlyList<LiveEvent>>? OnEventsRefreshed;

    /// Raised when the player has seen all new events of one type. Passes all live events, not only those of that type.
    event Action<IReadOnlyList<LiveEvent>>? OnAllNewEventsSeen;

    /// Raised when the player earns points for an event, before they are added.
    event Action<LiveEventPointsAddedArgs>? OnPointsAdded;
    event Action? OnBecameUnlocked;
    event Action<EventTierCompletedArgs>? EventTierCompleted;
    event Action<LiveEventRewardsClaimedEventArgs>? OnRewardsClaimed;

    /// Raised when an event becomes known, which can be long before it begins.
    event Action<LiveEvent>? OnLiveEventAdded;
    event Action<BackendScoreSyncedEventArgs>? OnBackendScoreSynced;

    /// All running and announced events, the earliest end first. Always the same list object.
    IReadOnlyList<LiveEvent> AllLiveEvents { get; }

    /// Loads the live events from the server, at most once per hour.
    Task Refresh(CancellationToken cancellationToken = default);

    /// True if there is a running event of this type that the player hasn't seen.
    bool HasNewLiveEventsOfType(SideQuestType type);

    /// Marks the event as seen. True if it was new.
    bool MarkEventAsSeen(LiveEvent liveEvent);

    /// Fills the list with the events that ended within the last day and still have something to claim.
    void GetEndedEvents(List<LiveEvent> result);
    bool TryGetFirstEventOfType(MissionType missionType, SideQuestType type, out LiveEvent? result);

    /// The player's points in an event and their cap, which is the target of the last tier. If the points aren't limited, as in events where they pay for
    /// turning cards, the cap is the highest possible number.
    (int Cap, int Points) GetScores(LiveEvent liveEvent);
    Task AddEventPoints(LiveEvent liveEvent, int pointsToAdd, string origin);

    /// Claims the rewards of a tier and returns them. Null if there was nothing to claim.
    IReadOnlyList<PlayerReward>? ClaimRewards(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);

    /// Loads the leaderboard of a live event into resultItems. Each row contains the reward for its rank.
    Task<Result<IReadOnlyList<LiveEventLeaderboardItemViewModel>>> GetLeaderboard(
        CancellationToken cancellationToken, LiveEvent liveEvent, List<LiveEventLeaderboardItemViewModel> resultItems);

    /// Updates the player's score in a tournament to the one on the leaderboard.
    void SyncWithBackendScore(LiveEvent liveEvent, int backendScore);

    /// Unlocks the paid track of a live event after its purchase, with isDoubleRewards also doubled rewards. False if the event is unknown.
    Task<bool> CollectLiveEventSubscriptionStateReward(int eventNumericId, bool isDoubleRewards);
    Task<bool> RevokeLiveEventSubscriptionState(int eventNumericId);
}

/// The arguments for added points. wasOvercap is true if the last tier was already reached before.
public readonly record struct LiveEventPointsAddedArgs(LiveEvent liveEvent, int pointsAdded, bool wasOvercap);

public readonly record struct EventTierCompletedArgs(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);
public readonly record struct LiveEventRewardsClaimedEventArgs(LiveEvent liveEvent, int tierIndex, BattlePassTierRewardType rewardTrack);
public readonly record struct BackendScoreSyncedEventArgs(LiveEvent liveEvent);
