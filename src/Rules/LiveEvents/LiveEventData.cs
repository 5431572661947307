/*
 * Holds the schedule, tiers and rules of one live event, and tells its kind and its state at a
 * given time. LiveEventDataMapper fills it from the server's format, MemoryPack saves it, and
 * LiveEvent combines it with the player's progress. The state isn't stored: each check compares
 * the timestamps with the clock that is passed in, so the answer can change between two calls.
 */
using Game.Battles.Map;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Rewards;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.LiveEvents;

/// A live event as scheduled by the server for this player.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class LiveEventData : IEquatable<LiveEventData>
{
    /// <summary>
    /// The order numbers identify the members in saved data. Don't change or reuse them; a new
    /// member takes the next free number.
    /// </summary>
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public string? description;
    [MemoryPackOrder(2)] public MissionType missionType;
    [MemoryPackOrder(3)] public string? minimumAppVersion;
    [MemoryPackOrder(4)] public SideQuestType type;
    [MemoryPackOrder(5)] public MissionGoal[]? personalTiers;
    [MemoryPackOrder(6)] public RewardTier[]? rankedTiers;
    [MemoryPackOrder(7)] public string? id;
    [MemoryPackOrder(8)] public string? groupId;
    /// <summary>
    /// The times are in milliseconds: LiveEvent.TotalEventRuntimeHours turns a difference of
    /// 7,200,000 between end and start into 2 hours.
    /// </summary>
    [MemoryPackOrder(9)] public long startTime;
    [MemoryPackOrder(10)] public long endTime;
    [MemoryPackOrder(11)] public long promotionTime;
    [MemoryPackOrder(12)] public int groupSize;
    [MemoryPackOrder(13)] public string? groupingName;
    /// <summary>
    /// LiveEvent.GetRules has RulesFactory turn this text into rules, together with the kind of the
    /// missionType.
    /// </summary>
    [MemoryPackOrder(14)] public string? pointRules;
    [MemoryPackOrder(15)] public int tokenId;
    [MemoryPackOrder(16)] public BattleScenery background;
    [MemoryPackOrder(17)] public bool didShowDialog;
    [MemoryPackOrder(18)] public bool isDeleted;
    /// <summary>
    /// Set locally through LiveEvent.DidShowDialog. Equals leaves it out, so showing the dialog
    /// doesn't make the event differ from the server's.
    /// </summary>
    [MemoryPackOrder(19)] public LiveEventCustomAppearance customAppearance;
    [MemoryPackOrder(20)] public PaidTierData? paidTierData;
    [MemoryPackOrder(21)] public int numericId;
    [MemoryPackOrder(22)] public GuildEventConfig? guild;

    [MemoryPackIgnore] public bool IsTournament => type == SideQuestType.Tournament;
    /// <summary>
    /// A guild config in a tournament has no effect. If this is true, guild isn't null, which
    /// LiveEvent.GuildTiers relies on.
    /// </summary>
    [MemoryPackIgnore] public bool IsGuildEvent => type == SideQuestType.Event && guild is { IsValid: true };
    /// <summary>
    /// Also false if no kind is known for the mission type.
    /// </summary>
    [MemoryPackIgnore] public bool IsDeckType => LiveEventKindAttribute.Of(missionType)?.IsDeck == true;

    /// True if the event has a paid track. This requires a numericId, by which a purchase refers to the event.
    [MemoryPackIgnore] public bool HasPaidTier => paidTierData is { IsValid: true } && numericId > 0;

    /// <summary>
    /// With promotion at 8:00, start at 10:00 and end at 12:00, the event is upcoming and in
    /// promotion at 9:00, live at 11:00 and over at 13:00.
    /// </summary>
    public bool IsLive(ITimeProvider timeProvider) => startTime.isInPast(timeProvider) && endTime.isInFuture(timeProvider);
    public bool IsUpcoming(ITimeProvider timeProvider) => startTime.isInFuture(timeProvider);
    public bool IsOver(ITimeProvider timeProvider) => endTime.isInPast(timeProvider);

    /// True if the live event is already announced but hasn't begun.
    public bool IsPromotion(ITimeProvider timeProvider) => startTime.isInFuture(timeProvider) && promotionTime.isInPast(timeProvider);

    /// <summary>
    /// IsOver is needed because SinceEnd is negative before the end: an event with 3 hours left
    /// gives -3, which would pass any limit. The limit itself is included, so with 24 hours this
    /// ends exactly where IsCompletelyExpired begins.
    /// </summary>
    public bool IsOverAndInTimeFrame(ITimeProvider timeProvider, int hoursAgo)
        => IsOver(timeProvider) && SinceEnd(timeProvider) <= TimeSpan.FromHours(hoursAgo);

    /// True if the event ended so long ago that unclaimed rewards are sent as a message.
    public bool IsCompletelyExpired(ITimeProvider timeProvider) => SinceEnd(timeProvider) > TimeSpan.FromHours(ILiveEventsManager.FINISHED_EVENTS_HOURS_AGO);

    /// <summary>
    /// Negative before the end, which LiveEvent.HoursLeft uses: 90 minutes before it, this is -1.5
    /// hours, which gives 2 hours left. Both times are converted to UTC, so that the time zone
    /// doesn't shift the difference.
    /// </summary>
    internal TimeSpan SinceEnd(ITimeProvider timeProvider) => timeProvider.Now.ToUniversalTime() - endTime.localTimeFromTimestamp().ToUniversalTime();

    /// Compares only data from the server, not members that are stored locally.
    public bool Equals(LiveEventData? other) => ReferenceEquals(this, other) || other is not null
        && (name, missionType, description, minimumAppVersion, type) == (other.name, other.missionType, other.description, other.minimumAppVersion, other.type)
        && personalTiers.SafeSequenceEqual(other.personalTiers) && rankedTiers.SafeSequenceEqual(other.rankedTiers)
        && (id, groupId, startTime, endTime, promotionTime, groupSize) == (other.id,
            other.groupId, other.startTime, other.endTime, other.promotionTime, other.groupSize)
        && (groupingName, pointRules, tokenId, background) == (other.groupingName, other.pointRules, other.tokenId, other.background)
        && (isDeleted, customAppearance) == (other.isDeleted, other.customAppearance)
        && Equals(paidTierData, other.paidTierData) && Equals(guild, other.guild);

    /// <summary>
    /// Null or an object of another type becomes null in the cast and so is unequal.
    /// </summary>
    public override bool Equals(object? other) => Equals(other as LiveEventData);
    /// <summary>
    /// Uses only members that Equals compares, so equal events have equal hashes. Don't change
    /// these three while the event is a key in a hash table, or it won't be found.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(id, startTime, endTime);
}
