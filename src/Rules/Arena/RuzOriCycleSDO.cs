/*
 * Saves the player's progress in one arena cycle: score, tier, victories, losses and opponents.
 * Add and Remove keep the battles by id and the separate id list in step, so battles should be
 * changed through them. The id counter is advanced by RuzOriBattleCardGenerator, which also fills
 * the bot profiles.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriCycleSDO : IArenaCycleRecord
{
    [MemoryPackOrder(0)] public int trophies { get; set; }
    /// <summary>
    /// The getter replaces null with a new dictionary and keeps it, so callers can add to it
    /// directly.
    /// </summary>
    [MemoryPackOrder(1)] public Dictionary<long, PotentialBattleSDO> potentialBattles { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<long> battleIds { get => field ??= []; set; }
    [MemoryPackOrder(3)] public long nextPotentialBattleId { get; set; }
    [MemoryPackOrder(4)] public int victories { get; set; }
    [MemoryPackOrder(5)] public TierType currTier { get; set; }
    [MemoryPackOrder(6)] public int losses { get; set; }
    [MemoryPackOrder(7)] public PlayerReward? currTierReward { get; set; }
    [MemoryPackOrder(8)] public TierType startingTier { get; set; }
    [MemoryPackOrder(9)] public Dictionary<string, BotArenaDataSDO>? botArenaData { get; set; }

    [MemoryPackIgnore] public IEnumerable<IArenaOpponentRecord> Battles => potentialBattles.Values;

    /// <summary>
    /// This cycle has no count per day: reading gives 0 and a written value is dropped.
    /// </summary>
    [MemoryPackIgnore] public int currentDayVictories { get => 0; set { } }

    /// The data of simulated arena opponents, by id.
    [MemoryPackIgnore] public Dictionary<string, BotArenaDataSDO> BotArenaData => botArenaData ??= [];

    public static RuzOriCycleSDO CreateNewProgress(int trophyCliff) => new() { trophies = trophyCliff };

    public IArenaOpponentRecord? Battle(long battleId) => potentialBattles.GetValueOrDefault(battleId);

    /// <summary>
    /// Expects the card to have its final id, since that id becomes the key.
    /// </summary>
    public void Add(BattleCardModel card)
    {
        potentialBattles[card.id] = PotentialBattleSDO.Of(card);
        battleIds.Add(card.id);
    }

    /// Removes a battle from the arena cycle, together with the profile of its simulated opponent, which no other battle uses.
    public void Remove(long battleId)
    {
        if (potentialBattles.Remove(battleId, out var battle) && battle.playerFirebaseId is { } id) botArenaData?.Remove(id);
        battleIds.Remove(battleId);
    }

    public bool SwitchToDay(int dayIndex) => false;
}
