using Game.Battles.Map;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Rewards;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.LiveEvents;

/// One run of a live event, as the online world has planned it for this player.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class LiveEventData : IEquatable<LiveEventData>
{
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public string? description;
    [MemoryPackOrder(2)] public MissionType missionType;
    [MemoryPackOrder(3)] public string? minimumAppVersion;
    [MemoryPackOrder(4)] public SideQuestType type;
    [MemoryPackOrder(5)] public MissionGoal[]? personalTiers;
    [MemoryPackOrder(6)] public RewardTier[]? rankedTiers;
    [MemoryPackOrder(7)] public string? id;
    [MemoryPackOrder(8)] public string? groupId;
    [MemoryPackOrder(9)] public long startTime;
    [MemoryPackOrder(10)] public long endTime;
    [MemoryPackOrder(11)] public long promotionTime;
    [MemoryPackOrder(12)] public int groupSize;
    [MemoryPackOrder(13)] public string? groupingName;
    [MemoryPackOrder(14)] public string? pointRules;
    [MemoryPackOrder(15)] public int tokenId;
    [MemoryPackOrder(16)] public BattleScenery background;
    [MemoryPackOrder(17)] public bool didShowDialog;
    [MemoryPackOrder(18)] public bool isDeleted;
    [MemoryPackOrder(19)] public LiveEventCustomAppearance customAppearance;
    [MemoryPackOrder(20)] public PaidTierData? paidTierData;
    [MemoryPackOrder(21)] public int numericId;
    [MemoryPackOrder(22)] public GuildEventConfig? guild;

    [MemoryPackIgnore] public bool IsTournament => type == SideQuestType.Tournament;
    [MemoryPackIgnore] public bool IsGuildEvent => type == SideQuestType.Event && guild is { IsValid: true };
    [MemoryPackIgnore] public bool IsDeckType => LiveEventKindAttribute.Of(missionType)?.IsDeck == true;

    /// The booster is found by the number, so without one there is none.
    [MemoryPackIgnore] public bool HasPaidTier => paidTierData is { IsValid: true } && numericId > 0;

    public bool IsLive(ITimeProvider timeProvider) => startTime.isInPast(timeProvider) && endTime.isInFuture(timeProvider);
    public bool IsUpcoming(ITimeProvider timeProvider) => startTime.isInFuture(timeProvider);
    public bool IsOver(ITimeProvider timeProvider) => endTime.isInPast(timeProvider);

    /// Announced, and not yet begun.
    public bool IsPromotion(ITimeProvider timeProvider) => startTime.isInFuture(timeProvider) && promotionTime.isInPast(timeProvider);

    public bool IsOverAndInTimeFrame(ITimeProvider timeProvider, int hoursAgo) => IsOver(timeProvider) && SinceEnd(timeProvider) <= TimeSpan.FromHours(hoursAgo);

    /// The event is over for so long that rewards which nobody has taken go by letter.
    public bool IsCompletelyExpired(ITimeProvider timeProvider) => SinceEnd(timeProvider) > TimeSpan.FromHours(ILiveEventsManager.FINISHED_EVENTS_HOURS_AGO);

    internal TimeSpan SinceEnd(ITimeProvider timeProvider) => timeProvider.Now.ToUniversalTime() - endTime.localTimeFromTimestamp().ToUniversalTime();

    /// Members that only this device knows don't count.
    public bool Equals(LiveEventData? other) => ReferenceEquals(this, other) || other is not null
        && (name, missionType, description, minimumAppVersion, type) == (other.name, other.missionType, other.description, other.minimumAppVersion, other.type)
        && personalTiers.SafeSequenceEqual(other.personalTiers) && rankedTiers.SafeSequenceEqual(other.rankedTiers)
        && (id, groupId, startTime, endTime, promotionTime, groupSize) == (other.id, other.groupId, other.startTime, other.endTime, other.promotionTime, other.groupSize)
        && (groupingName, pointRules, tokenId, background) == (other.groupingName, other.pointRules, other.tokenId, other.background)
        && (isDeleted, customAppearance) == (other.isDeleted, other.customAppearance)
        && Equals(paidTierData, other.paidTierData) && Equals(guild, other.guild);

    public override bool Equals(object? other) => Equals(other as LiveEventData);
    public override int GetHashCode() => HashCode.Combine(id, startTime, endTime);
}
