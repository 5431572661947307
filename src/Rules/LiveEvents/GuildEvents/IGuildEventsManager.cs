using Game.LiveEvents.Online;
using Game.Rewards;

namespace Game.LiveEvents.GuildEvents;

/// Manages guild events, in which the members of a guild reach goals together.
public interface IGuildEventsManager
{
    event Action<LiveEvent>? OnGuildProgressChanged;

    /// The id of the player's guild. Null if he has none.
    string? CurrentGuildId { get; }
    bool IsOnline { get; }

    /// True if the player must join a guild to take part in the event.
    bool ShouldJoinGuild(LiveEvent liveEvent) => liveEvent.IsGuildEvent && CurrentGuildId is null;

    /// The latest known progress of the guild in this event. Null if it hasn't been loaded yet.
    GuildEventProgressState? GetProgressState(LiveEvent? liveEvent);

    /// True if the server has sent the total points of the player's current guild in this event.
    bool IsGuildTotalKnown(LiveEvent? liveEvent);
    bool IsFetchingProgress(LiveEvent? liveEvent);

    /// Loads the guild's progress in this event from the server. Unless `force` is set, at most twice a minute; in between, returns the last known progress.
    /// Null if none is known, for example before the event begins.
    Task<GuildEventProgressState?> FetchProgress(LiveEvent? liveEvent, CancellationToken cancellationToken, bool force = false);

    int GetMyContribution(LiveEvent? liveEvent);

    /// The guild's total points in the event, including the player's own points that the server hasn't counted yet.
    int GetGuildTotal(LiveEvent? liveEvent);
    bool IsGuildTierReached(LiveEvent? liveEvent, int tierIndex);
    bool HasMetMinContribution(LiveEvent? liveEvent);
    bool CanClaimGuildTier(LiveEvent? liveEvent, int tierIndex);
    int GetClaimableGuildTiersCount(LiveEvent? liveEvent);

    /// Claims the rewards of a tier that the guild has reached together in an event, and returns them. Null if they can't be claimed, or the server hasn't
    /// confirmed it.
    Task<IReadOnlyList<PlayerReward>?> ClaimGuildTier(LiveEvent? liveEvent, int tierIndex, CancellationToken cancellationToken);

    /// Sends the unclaimed rewards of ended events as messages, since they can't be claimed after leaving the guild. False if the server can't be reached.
    Task<bool> FinalizeEndedEventsBeforeLeavingGuild(CancellationToken cancellationToken);
}

/// The latest known progress of a guild in an event.
public sealed class GuildEventProgressState
{
    public string? guildId;
    public int guildTotal, myContribution;
    public IReadOnlyList<GuildEventProgressMemberDto> members = [];
    public DateTime fetchedAt;
}
