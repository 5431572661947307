using Game.Battles;
using MemoryPack;

namespace Game.GuildBosses;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBossReportRequestData
{
    [MemoryPackOrder(0)] public GuildBossType bossType;
    [MemoryPackOrder(1)] public GuildBossDifficulty difficulty;
    [MemoryPackOrder(2)] public int damage;
    [MemoryPackOrder(3)] public int bossMaxHealth;
    [MemoryPackOrder(4)] public int energySpent;
    [MemoryPackOrder(5)] public int power;
    [MemoryPackOrder(6)] public string[]? characters;
    [MemoryPackOrder(7)] public long timestamp;
    [MemoryPackOrder(8)] public string? nonce;
    [MemoryPackOrder(9)] public BattleInfoResult battleResult;
    [MemoryPackOrder(10)] public string? dragon;
    [MemoryPackOrder(11)] public GuildBossCategory category;
}
