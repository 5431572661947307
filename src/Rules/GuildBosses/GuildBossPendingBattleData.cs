using MemoryPack;

namespace Game.GuildBosses;

/// The running battle against a guild boss, saved in case the game is closed before the battle ends.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBossPendingBattleData
{
    [MemoryPackOrder(0)] public GuildBossCategory category;
    [MemoryPackOrder(1)] public GuildBossType bossType;
    [MemoryPackOrder(2)] public GuildBossDifficulty difficulty;
    [MemoryPackOrder(3)] public string? cycleId;
    [MemoryPackOrder(4)] public string? guildId;
    [MemoryPackOrder(5)] public int power;
    [MemoryPackOrder(6)] public string[]? characters;
    [MemoryPackOrder(7)] public string? dragon;
    [MemoryPackOrder(8)] public int bossMaxHealth;
    [MemoryPackOrder(9)] public long startTimestamp;
    [MemoryPackOrder(10)] public string? nonce;
    [MemoryPackOrder(11)] public int lastKnownDamage;
    [MemoryPackOrder(12)] public bool lastKnownDidKill;
}
