using Game.LiveEvents.Online;
using Game.Rewards;

namespace Game.LiveEvents.GuildEvents;

/// The player's part in what a guild reaches together.
public interface IGuildEventsManager
{
    event Action<LiveEvent>? OnGuildProgressChanged;

    /// Null without a guild.
    string? CurrentGuildId { get; }
    bool IsOnline { get; }

    /// Whoever is in no guild can't take part, and buys nothing for it.
    bool ShouldJoinGuild(LiveEvent liveEvent) => liveEvent.IsGuildEvent && CurrentGuildId is null;

    /// As last heard; null as long as nothing was.
    GuildEventProgressState? GetProgressState(LiveEvent? liveEvent);

    /// Whether the server has told the total of the player's present guild.
    bool IsGuildTotalKnown(LiveEvent? liveEvent);
    bool IsFetchingProgress(LiveEvent? liveEvent);

    /// Asks the server at most twice a minute, unless forced.
    Task<GuildEventProgressState?> FetchProgress(LiveEvent? liveEvent, CancellationToken cancellationToken, bool force = false);

    int GetMyContribution(LiveEvent? liveEvent);

    /// With the player's own points that the server hasn't counted yet.
    int GetGuildTotal(LiveEvent? liveEvent);
    bool IsGuildTierReached(LiveEvent? liveEvent, int tierIndex);
    bool HasMetMinContribution(LiveEvent? liveEvent);
    bool CanClaimGuildTier(LiveEvent? liveEvent, int tierIndex);
    int GetClaimableGuildTiersCount(LiveEvent? liveEvent);

    /// The rewards that were given; null where the server says no.
    Task<IReadOnlyList<PlayerReward>?> ClaimGuildTier(LiveEvent? liveEvent, int tierIndex, CancellationToken cancellationToken);

    /// Whoever leaves takes what was reached along. False while the server can't be asked.
    Task<bool> FinalizeEndedEventsBeforeLeavingGuild(CancellationToken cancellationToken);
}

/// What the server last told of a guild in one event.
public sealed class GuildEventProgressState
{
    public string? guildId;
    public int guildTotal, myContribution;
    public IReadOnlyList<GuildEventProgressMemberDto> members = [];
    public DateTime fetchedAt;
}
