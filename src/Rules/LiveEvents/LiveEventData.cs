using Game.Battles.Map;
using Game.Missions;
using Game.Rewards;
using MemoryPack;

namespace Game.LiveEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class LiveEventData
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
}
