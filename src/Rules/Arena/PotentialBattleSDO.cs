using MemoryPack;

namespace Game.Arena;

/// An opponent that the arena offers, and the battle against them.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PotentialBattleSDO
{
    [MemoryPackOrder(0)] public long battleId;
    [MemoryPackOrder(1)] public List<RuzOriCharacterSDO>? party;
    [MemoryPackOrder(2)] public string? enemyName;
    [MemoryPackOrder(3)] public BattleResult battleResult;
    [MemoryPackOrder(4)] public ScoresSDO? attackStats;
    [MemoryPackOrder(5)] public long endTime;
    [MemoryPackOrder(6)] public int attackerScore;
    [MemoryPackOrder(7)] public long serverId;
    [MemoryPackOrder(8)] public ScoresSDO? defenseStats;
    [MemoryPackOrder(9)] public bool requiresReporting;
    [MemoryPackOrder(10)] public List<RuzOriCharacterSDO>? attackingParty;
    [MemoryPackOrder(11)] public int attackingPartyPower;
    [MemoryPackOrder(12)] public int reportAttempts;
    [MemoryPackOrder(13)] public int power;
    [MemoryPackOrder(14)] public string? playerFirebaseId;
    [MemoryPackOrder(15)] public int selectedMapIndex = -1;
    [MemoryPackOrder(16)] public RuzOriCharacterSDO? dragon;
    [MemoryPackOrder(17)] public RuzOriCharacterSDO? attackingDragon;
    [MemoryPackOrder(18)] public List<PotentialStatus>? characterGlobalStatuses;
    [MemoryPackOrder(19)] public TierType attackerTier;
    [MemoryPackOrder(20)] public string? guildTag;
}
