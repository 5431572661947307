using Game.Passes;
using Infrastructure.Enums;
using Infrastructure.Logging;
using MemoryPack;
using static Game.LiveEvents.LiveEventTierStatus;

namespace Game.LiveEvents;

/// The player's progress in a live event. Only stores it; the services decide when a tier is reached or claimed.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class LiveEventProgress
{
    [MemoryPackInclude, MemoryPackOrder(0)] string? eventId;
    [MemoryPackInclude, MemoryPackOrder(1)] bool isNew;
    [MemoryPackInclude, MemoryPackOrder(2)] List<LiveEventTierStatus>? tierToStatus;
    [MemoryPackInclude, MemoryPackOrder(3)] List<LiveEventTierStatus>? paidTierToStatus;
    [MemoryPackInclude, MemoryPackOrder(4)] BattlePassTierRewardType unlockedRewardTrack;
    [MemoryPackInclude, MemoryPackOrder(5)] bool hasDoubleRewards;
    [MemoryPackInclude, MemoryPackOrder(6)] int pendingPoints;
    [MemoryPackInclude, MemoryPackOrder(7)] int inFlightPoints;
    [MemoryPackInclude, MemoryPackOrder(8)] List<LiveEventTierStatus>? guildTierToStatus;
    [MemoryPackInclude, MemoryPackOrder(9)] Dictionary<string, int>? guildContributionByGuild;
    [MemoryPackInclude, MemoryPackOrder(10)] string? pendingGuildReportGuildId;
    [MemoryPackInclude, MemoryPackOrder(11)] int pendingGuildReportTotal;
    [MemoryPackInclude, MemoryPackOrder(12)] bool isGuildFinalized;
    [MemoryPackInclude, MemoryPackOrder(13)] string? lastGuildTotalGuildId;
    [MemoryPackInclude, MemoryPackOrder(14)] int lastGuildTotal;
    [MemoryPackInclude, MemoryPackOrder(15)] int lastGuildTotalContribution;

    [MemoryPackConstructor]
    public LiveEventProgress() { }

    public LiveEventProgress(LiveEventData data)
    {
        (eventId, isNew) = (data.id, true);
        tierToStatus = CreateStatuses(data.personalTiers?.Length);
        paidTierToStatus = CreateStatuses(data.paidTierData?.goals?.Length);
        guildTierToStatus = CreateStatuses(data.guild?.goals?.Length);
    }

    [MemoryPackIgnore] public string? EventId => eventId;
    [MemoryPackIgnore] public bool IsNew => isNew;
    [MemoryPackIgnore] public List<LiveEventTierStatus> TierToStatus => GetTrackStatuses(BattlePassTierRewardType.FreeTier);
    [MemoryPackIgnore] public List<LiveEventTierStatus> PaidTierToStatus => GetTrackStatuses(BattlePassTierRewardType.PremiumTier);

    /// The paid reward track of the live event that the player has unlocked. FreeTier if none.
    [MemoryPackIgnore] public BattlePassTierRewardType UnlockedRewardTrack { get => unlockedRewardTrack; set => unlockedRewardTrack = value; }
    [MemoryPackIgnore] public bool HasDoubleRewards { get => hasDoubleRewards; set => hasDoubleRewards = value; }
    [MemoryPackIgnore] public bool IsGuildFinalized { get => isGuildFinalized; set => isGuildFinalized = value; }

    [MemoryPackIgnore] public int PendingPoints => pendingPoints;
    [MemoryPackIgnore] public int InFlightPoints => inFlightPoints;
    [MemoryPackIgnore] public bool HasPendingGuildReport => !string.IsNullOrEmpty(pendingGuildReportGuildId);

    /// The number of rewards that are reached but not claimed, on all tracks the player has unlocked.
    [MemoryPackIgnore]
    public int UnclaimedCount => GetUnclaimedCount(BattlePassTierRewardType.FreeTier)
        + (unlockedRewardTrack == BattlePassTierRewardType.FreeTier ? 0 : GetUnclaimedCount(BattlePassTierRewardType.PremiumTier));

    public void ClearNew() => isNew = false;

    /// The status of each reward tier of a live event on a track, such as the free one. Both paid tracks share one list, which is accessed as PremiumTier.
    public List<LiveEventTierStatus> GetTrackStatuses(BattlePassTierRewardType rewardTrack) => rewardTrack switch
    {
        BattlePassTierRewardType.FreeTier => tierToStatus ??= [],
        BattlePassTierRewardType.PremiumTier => paidTierToStatus ??= [],
        _ => SwitchCaseUtils.UnhandledEnumValue(rewardTrack, new List<LiveEventTierStatus>()),
    };

    public LiveEventTierStatus GetStatus(int tierIndex, BattlePassTierRewardType rewardTrack) =>
        TryGetTierStatusList(tierIndex, rewardTrack, nameof(GetStatus)) is { } statuses ? statuses[tierIndex] : InProgress;

    public bool IsInProgress(int tierIndex, BattlePassTierRewardType rewardTrack) =>
        TryGetTierStatusList(tierIndex, rewardTrack, nameof(IsInProgress)) is { } statuses && statuses[tierIndex] == InProgress;

    public void Complete(int tierIndex, BattlePassTierRewardType rewardTrack)
    {
        if (TryGetTierStatusList(tierIndex, rewardTrack, nameof(Complete)) is { } statuses) statuses[tierIndex] = Completed;
    }

    public void Claim(int tierIndex, BattlePassTierRewardType rewardTrack)
    {
        if (TryGetTierStatusList(tierIndex, rewardTrack, nameof(Claim)) is { } statuses) statuses[tierIndex] = Claimed;
    }

    public int GetUnclaimedCount(BattlePassTierRewardType rewardTrack)
    {
        var count = 0;
        foreach (var status in GetTrackStatuses(rewardTrack))
            if (status == Completed) count++;
        return count;
    }

    // Adds tournament points that must still be sent to the server.

    public void AddPendingPoints(int points) => pendingPoints += Math.Max(0, points);

    public int TakePendingPoints()
    {
        var taken = pendingPoints;
        pendingPoints = 0;
        return taken;
    }

    /// Remembers the event points that are being sent to the server. Earlier points that it never confirmed become pending again.
    public void BeginInFlightPoints(int points)
    {
        RequeueInFlightPoints();
        inFlightPoints = Math.Max(0, points);
    }

    public int RequeueInFlightPoints()
    {
        var returned = inFlightPoints;
        inFlightPoints = 0;
        AddPendingPoints(returned);
        return returned;
    }

    public void ClearInFlightPoints() => inFlightPoints = 0;

    // The following methods manage the goals of a guild.

    /// The status of each reward tier that the guild can reach in the event. The list is extended to tierCount if necessary.
    public List<LiveEventTierStatus> GetGuildTierStatuses(int tierCount)
    {
        guildTierToStatus ??= [];
        while (guildTierToStatus.Count < tierCount) guildTierToStatus.Add(InProgress);
        return guildTierToStatus;
    }

    public LiveEventTierStatus GetGuildTierStatus(int tierIndex, int tierCount) =>
        GetGuildTierStatuses(tierCount) is var statuses && tierIndex >= 0 && tierIndex < statuses.Count ? statuses[tierIndex] : InProgress;

    /// Marks a reward tier of a guild event as reached. False if it already was, or if the event has no such tier. tierCount is the event's number of tiers.
    public bool CompleteGuildTier(int tierIndex, int tierCount)
    {
        var statuses = GetGuildTierStatuses(tierCount);
        if (tierIndex < 0 || tierIndex >= statuses.Count || statuses[tierIndex] != InProgress) return false;
        statuses[tierIndex] = Completed;
        return true;
    }

    public void ClaimGuildTier(int tierIndex, int tierCount)
    {
        var statuses = GetGuildTierStatuses(tierCount);
        if (tierIndex >= 0 && tierIndex < statuses.Count) statuses[tierIndex] = Claimed;
        else VududuzLogger.LogReportedError($"Tried to claim guild milestone index {tierIndex} for event {eventId} but it's out of bounds");
    }

    public int GetGuildContribution(string? guildId) => string.IsNullOrEmpty(guildId) ? 0 : guildContributionByGuild?.GetValueOrDefault(guildId) ?? 0;

    /// Adds points to what the player has contributed for a guild in a guild event. Returns the new total.
    public int AddGuildContribution(string guildId, int points) =>
        (guildContributionByGuild ??= [])[guildId] = GetGuildContribution(guildId) + Math.Max(0, points);

    public void SetPendingGuildReport(string guildId, int contributionTotal)
        => (pendingGuildReportGuildId, pendingGuildReportTotal) = (guildId, contributionTotal);

    public bool TryGetPendingGuildReport(out string? guildId, out int contributionTotal)
    {
        (guildId, contributionTotal) = (pendingGuildReportGuildId, pendingGuildReportTotal);
        return HasPendingGuildReport;
    }

    /// Clears the pending report of the points that the player has earned for his guild in the event, if it contains this total. A newer report is kept.
    public void ClearPendingGuildReport(string guildId, int contributionTotal)
    {
        if ((pendingGuildReportGuildId, pendingGuildReportTotal) == (guildId, contributionTotal))
            (pendingGuildReportGuildId, pendingGuildReportTotal) = (null, 0);
    }

    /// Stores the latest known points that a guild has earned in the live event, and the player's share in them. False if nothing has changed.
    public bool SetLastKnownGuildTotal(string guildId, int guildTotal, int contribution)
    {
        if ((lastGuildTotalGuildId, lastGuildTotal, lastGuildTotalContribution) == (guildId, guildTotal, contribution)) return false;
        (lastGuildTotalGuildId, lastGuildTotal, lastGuildTotalContribution) = (guildId, guildTotal, contribution);
        return true;
    }

    /// The latest known points that this guild has earned in the live event, and the player's share in them. False if only those of another guild are stored.
    public bool TryGetLastKnownGuildTotal(string? guildId, out int guildTotal, out int contribution)
    {
        (guildTotal, contribution) = (lastGuildTotal, lastGuildTotalContribution);
        return !string.IsNullOrEmpty(guildId) && guildId == lastGuildTotalGuildId;
    }

    /// Adapts the list to a changed number of tiers. The status of existing tiers is kept by index.
    internal static void AlignTierStatuses(List<LiveEventTierStatus> statuses, int desiredLength)
    {
        if (statuses.Count > desiredLength) statuses.RemoveRange(desiredLength, statuses.Count - desiredLength);
        while (statuses.Count < desiredLength) statuses.Add(InProgress);
    }

    static List<LiveEventTierStatus> CreateStatuses(int? length) => [.. Enumerable.Repeat(InProgress, length ?? 0)];

    List<LiveEventTierStatus>? TryGetTierStatusList(int tierIndex, BattlePassTierRewardType rewardTrack, string caller)
    {
        var statuses = GetTrackStatuses(rewardTrack);
        if (tierIndex >= 0 && tierIndex < statuses.Count) return statuses;
        VududuzLogger.LogReportedError($"Tried to {caller} milestone index {tierIndex} for event {eventId} on track {rewardTrack} but it's out of bounds");
        return null;
    }
}
