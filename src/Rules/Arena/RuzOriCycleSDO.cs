using Game.Rewards;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriCycleSDO
{
    [MemoryPackOrder(0)] public int trophies;
    [MemoryPackOrder(1)] public Dictionary<long, PotentialBattleSDO> potentialBattles { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<long> battleIds { get => field ??= []; set; }
    [MemoryPackOrder(3)] public long nextPotentialBattleId;
    [MemoryPackOrder(4)] public int victories;
    [MemoryPackOrder(5)] public TierType currTier;
    [MemoryPackOrder(6)] public int losses;
    [MemoryPackOrder(7)] public PlayerReward? currTierReward;
    [MemoryPackOrder(8)] public TierType startingTier;
    [MemoryPackOrder(9)] public Dictionary<string, BotArenaDataSDO>? botArenaData;
}
