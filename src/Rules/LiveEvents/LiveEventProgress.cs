using Game.Passes;
using MemoryPack;

namespace Game.LiveEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class LiveEventProgress
{
    [MemoryPackOrder(0)] public string? eventId;
    [MemoryPackOrder(1)] public bool isNew;
    [MemoryPackOrder(2)] public List<LiveEventTierStatus> tierToStatus { get => field ??= []; set; }
    [MemoryPackOrder(3)] public List<LiveEventTierStatus> paidTierToStatus { get => field ??= []; set; }
    [MemoryPackOrder(4)] public BattlePassTierRewardType unlockedRewardTrack;
    [MemoryPackOrder(5)] public bool hasDoubleRewards;
    [MemoryPackOrder(6)] public int pendingPoints;
    [MemoryPackOrder(7)] public int inFlightPoints;
    [MemoryPackOrder(8)] public List<LiveEventTierStatus> guildTierToStatus { get => field ??= []; set; }
    [MemoryPackOrder(9)] public Dictionary<string, int> guildContributionByGuild { get => field ??= []; set; }
    [MemoryPackOrder(10)] public string? pendingGuildReportGuildId;
    [MemoryPackOrder(11)] public int pendingGuildReportTotal;
    [MemoryPackOrder(12)] public bool isGuildFinalized;
    [MemoryPackOrder(13)] public string? lastGuildTotalGuildId;
    [MemoryPackOrder(14)] public int lastGuildTotal;
    [MemoryPackOrder(15)] public int lastGuildTotalContribution;
}
