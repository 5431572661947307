using Game.GuildBosses;
using MemoryPack;

namespace Game.Guilds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildItemData
{
    [MemoryPackOrder(0)] public string? guildId;
    [MemoryPackOrder(1)] public string? displayName;
    [MemoryPackOrder(2)] public string? description;
    [MemoryPackOrder(3)] public GuildJoinType joinType;
    [MemoryPackOrder(4)] public int requiredPower;
    [MemoryPackOrder(5)] public int totalPower;
    [MemoryPackOrder(6)] public int memberCount;
    [MemoryPackOrder(7)] public GuildBannerData? banner;
    [MemoryPackOrder(8)] public AutoKickOutLimit totalDaysToAutoKick;
    [MemoryPackOrder(9)] public GuildBossDifficulty difficulty;
    [MemoryPackOrder(10)] public string? tag;
    [MemoryPackOrder(11)] public long lastLeaderActivityTimestamp;
    [MemoryPackOrder(12)] public string? regionId;
}
