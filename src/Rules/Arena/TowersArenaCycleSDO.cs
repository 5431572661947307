/*
 * Saves the player's progress in one cycle of the raids arena: trophies, results, opponents and
 * the current day. TowersArenaSaveData keeps these records by event id and creates them with
 * CreateNewProgress. Opponents enter and leave through Add and Remove, which change the dictionary
 * and the id list together.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCycleSDO : IArenaCycleRecord
{
    [MemoryPackOrder(0)] public int trophies { get; set; }
    [MemoryPackOrder(1)] public Dictionary<long, TowersArenaPotentialBattleSDO> potentialBattles { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<long> battleIds { get => field ??= []; set; }
    [MemoryPackOrder(3)] public long nextPotentialBattleId { get; set; }
    [MemoryPackOrder(4)] public int victories { get; set; }
    [MemoryPackOrder(5)] public int losses { get; set; }
    /// <summary>
    /// The hero class as a number, -1 until one is set. The order numbers identify members in the
    /// saved data, so those in use mustn't change.
    /// </summary>
    [MemoryPackOrder(7)] public int activeClass { get; set; } = -1;
    /// <summary>
    /// Begins at -1 so that day 0 counts as later: the first SwitchToDay(0) returns true, a second
    /// one false.
    /// </summary>
    [MemoryPackOrder(8)] public int currentDayIndex { get; set; } = -1;
    [MemoryPackOrder(9)] public int currentDayVictories { get; set; }

    [MemoryPackIgnore] public IEnumerable<IArenaOpponentRecord> Battles => potentialBattles.Values;

    public static TowersArenaCycleSDO CreateNewProgress(int trophyCliff, int activeClass) => new() { trophies = trophyCliff, activeClass = activeClass };

    public IArenaOpponentRecord? Battle(long battleId) => potentialBattles.GetValueOrDefault(battleId);

    public void Add(BattleCardModel card)
    {
        potentialBattles[card.id] = TowersArenaPotentialBattleSDO.Of(card);
        battleIds.Add(card.id);
    }

    public void Remove(long battleId)
    {
        potentialBattles.Remove(battleId);
        battleIds.Remove(battleId);
    }

    /// Begins a new day of the arena's weekly cycle. False if the day isn't later than the current one, so that setting the clock back doesn't repeat a day.
    public bool SwitchToDay(int dayIndex)
    {
        if (dayIndex <= currentDayIndex) return false;
        (currentDayIndex, currentDayVictories) = (dayIndex, 0);
        return true;
    }
}
