/*
 * Saves one arena battle: the two parties with their dragons, the result and scores, and whether
 * it still has to be reported. TowersArenaCycleSDO keeps these in a dictionary by id. Members are
 * matched by their order number when loaded, so a number must not be given to another field.
 */
using Game.Arena;
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaPotentialBattleSDO
{
    [MemoryPackOrder(0)] public long battleId;
    [MemoryPackOrder(1)] public long serverId;
    /// <summary>
    /// Stays null until it is set, unlike the collections in TowersArenaCycleSDO, so readers must
    /// check. The same holds for attackingParty and characterGlobalStatuses.
    /// </summary>
    [MemoryPackOrder(2)] public List<TowersArenaCharacterSDO>? party;
    [MemoryPackOrder(3)] public TowersArenaCharacterSDO? dragon;
    [MemoryPackOrder(4)] public TowersArenaCharacterSDO? attackingDragon;
    [MemoryPackOrder(5)] public List<TowersArenaCharacterSDO>? attackingParty;
    [MemoryPackOrder(6)] public int attackingPartyPower;
    [MemoryPackOrder(7)] public string? enemyName;
    [MemoryPackOrder(8)] public BattleResult battleResult;
    /// <summary>
    /// Each side has its own pair of score changes, for a win and for a loss.
    /// </summary>
    [MemoryPackOrder(9)] public TowersArenaScoresSDO? attackStats;
    [MemoryPackOrder(10)] public TowersArenaScoresSDO? defenseStats;
    [MemoryPackOrder(11)] public long endTime;
    [MemoryPackOrder(12)] public int attackerScore;
    [MemoryPackOrder(13)] public TierType attackerTier;
    [MemoryPackOrder(14)] public bool requiresReporting;
    [MemoryPackOrder(15)] public int reportAttempts;
    [MemoryPackOrder(16)] public int power;
    [MemoryPackOrder(17)] public string? playerFirebaseId;
    /// <summary>
    /// Starts at -1, so that a battle without a chosen map differs from one on map 0.
    /// </summary>
    [MemoryPackOrder(18)] public int selectedMapIndex = -1;
    [MemoryPackOrder(19)] public List<PotentialStatus>? characterGlobalStatuses;
    [MemoryPackOrder(20)] public int partyClass;
    [MemoryPackOrder(21)] public int towerLevel;
    [MemoryPackOrder(22)] public string? guildTag;
}
