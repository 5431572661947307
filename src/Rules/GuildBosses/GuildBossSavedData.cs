/*
 * Keeps the progress against a guild boss between battles; GuildBossBattleService reads
 * totalDamage and didKill to set the boss's starting health.
 */
using MemoryPack;

namespace Game.GuildBosses;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBossSavedData
{
    [MemoryPackOrder(0)] public int totalDamage;
    [MemoryPackOrder(1)] public bool didKill;
    [MemoryPackOrder(2)] public int playerTotalDamage;
    [MemoryPackOrder(3)] public bool didCollectRewards;
}
